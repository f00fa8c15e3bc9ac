namespace Vorlan;

public partial class SoundManager
{
    public void buildOptionTexts() => throw new NotImplementedException();
    public void togglePaintAura() => throw new NotImplementedException();
    public void togglePaintAura2() => throw new NotImplementedException();
    public void toggleSound() => throw new NotImplementedException();
    public void toggleLowGraphic() => throw new NotImplementedException();
    public void toggleControlOption() => throw new NotImplementedException();
    public void toggleAnalog() => throw new NotImplementedException();
    public void toggleServerChat() => throw new NotImplementedException();
    public void buildFeatureMenuTexts() => throw new NotImplementedException();
    public void backToLogin() => throw new NotImplementedException();
}
