namespace Vorlan;

/// <summary>Receives the actions of commands.</summary>
public interface ActionListener
{
    void perform(int action, object? param);
}
