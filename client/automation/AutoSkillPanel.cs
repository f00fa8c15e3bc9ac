namespace Vorlan;

public class AutoSkillPanel : ActionListener, ChatInputListener
{
    public static readonly AutoSkillPanel instance = new();
    public readonly string[] delayPrompt = ["Nhập delay", "mili giây"];
    public readonly string[] bombPrompt = ["Nhập HP BomB", "HP"];
    public bool autoAttack;
    public long[] lastAttackTime = new long[10];
    public bool[] autoUse = new bool[10];
    public long[] autoUseDelay = new long[10];
    public long[] lastAutoUseTime = new long[10];
    public long lastAutoUseAny;
    public int delaySlot;
    public bool targetSwitch;
    public ObjectList<Char> switchTargets = new();
    public int switchIndex;
    public long switchInterval;
    public long lastSwitchTime;
    public int bombHp;
    public long lastBombTime;
    public bool slotRefreshPending = true;
    public bool saveSettings;
    public bool attackForDisciple;
    public bool discipleNeedsHelp;
    public bool autoShield;
    public void show() => MissingFeature.note("automatic skills");
    public void perform(int action, object? param) => MissingFeature.note("automatic skills");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic skills");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public void freezeCurrentSkill() => MissingFeature.note("automatic skills");
    public int currentSkillSlot() => throw new NotImplementedException();
    public long attackWait(Skill skill) => throw new NotImplementedException();
    public long switchIntervalFor(Skill skill) => throw new NotImplementedException();
    public bool hasManaFor(Skill skill) => throw new NotImplementedException();
    public bool canAttackChar(Char? character) => throw new NotImplementedException();
    public bool isBossCharacter(Char character) => throw new NotImplementedException();
    public void attackFocusedMob() => throw new NotImplementedException();
    public void attackFocusedChar() => throw new NotImplementedException();
    public void autoUseSlot(int slot) => throw new NotImplementedException();
    public void refreshSlots() => throw new NotImplementedException();
    public bool isAttackForDisciple() => attackForDisciple;
    public bool[] getAutoUse() => autoUse;
    public void setDiscipleNeedsHelp(bool needsHelp) => discipleNeedsHelp = needsHelp;
}
