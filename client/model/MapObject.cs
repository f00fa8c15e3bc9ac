/*
 * Lets a character's focus candidates be handled alike, whatever their class.
 */
namespace Vorlan;

public interface MapObject
{
    int getX();
    int getY();
    int getWidth();
    int getHeight();
    void stopMoving();
    bool isInvisible();
}
