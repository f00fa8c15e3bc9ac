namespace Vorlan;

public class AccountInfoScreen : Screen, ActionListener
{
    public TextField fullNameField;
    public TextField birthDayField;
    public TextField birthMonthField;
    public TextField birthYearField;
    public TextField addressField;
    public TextField idNumberField;
    public TextField issueDateField;
    public TextField issuePlaceField;
    public TextField contactField;
    public int focus;
    public Command okButton;
    public Command exitButton;
    public AccountInfoScreen(sbyte sampleValues) => throw new NotImplementedException();
    public void focusField() => throw new NotImplementedException();
    public void unfocusAll() => throw new NotImplementedException();
    public override void onLeave() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
