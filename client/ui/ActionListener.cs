namespace Vorlan;

public interface ActionListener
{
    void perform(int action, object? param);
}
