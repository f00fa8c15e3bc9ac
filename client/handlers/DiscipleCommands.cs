/*
 * Keeps the player's disciple up to date from one command: its first byte tells whether there is
 * one (0 or 1) or, with 2, brings the full record. readDisciple collects that record in locals,
 * field by field in the order sent, then copies it to Char.myPet() and opens the panel on it. The
 * record itself doesn't change hasDisciple.
 */
namespace Vorlan;

/// <summary>The disciple, a second character that the player leads.</summary>
public partial class Controller
{
    private void handleDisciple(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: Char.myChar().hasDisciple = false; break;
            case 1: Char.myChar().hasDisciple = true; break;
            case 2: readDisciple(msg.reader); break;
        }
    }

    private static void readDisciple(DataReader reader)
    {
        InfoDialog.hide();
        short head = reader.readShort();
        Item?[] worn = readItems(reader);
        long hp = reader.readLong();
        long maxHp = reader.readLong();
        long mp = reader.readLong();
        long maxMp = reader.readLong();
        long attack = reader.readLong();
        string name = reader.readUTF();
        string title = reader.readUTF();
        long power = reader.readLong();
        long potential = reader.readLong();
        sbyte order = reader.readByte();
        short vitality = reader.readShort();
        short maxVitality = reader.readShort();
        sbyte critical = reader.readByte();
        int armor = reader.readInt();
        // Each slot takes at least two bytes, its short id, and a closed slot adds a text. The
        // count is checked against that minimum before the array is made.
        var skills = new Skill?[reader.checkedCount(reader.readByte(), 2)];
        for (int i = 0; i < skills.Length; i++) skills[i] = readSkillSlot(reader);

        var pet = Char.myPet();
        pet.head = head;
        wearItems(pet, worn);
        pet.hp = hp;
        pet.maxHp = maxHp;
        pet.mp = mp;
        pet.maxMp = maxMp;
        pet.attack = attack;
        pet.name = name;
        pet.petInfoText = title;
        pet.power = power;
        pet.potential = potential;
        pet.petMode = order;
        pet.vitality = vitality;
        pet.maxVitality = maxVitality;
        pet.critical = critical;
        pet.armor = armor;
        pet.skillSlots = skills;

        // The inventory is shown next to the disciple only where two panels fit.
        if (GamePanel.hasRoomForTwo) GameView.panel.showInventoryBeside();
        GameView.panel.openDisciple();
        GameView.panel.show();
    }

    /// <summary>A learnt skill, or what the server says about a slot that isn't open yet.</summary>
    private static Skill? readSkillSlot(DataReader reader)
    {
        const int closed = -1;
        short id = reader.readShort();
        // A closed slot becomes a Skill that holds nothing but the server's text, so the text must
        // be read here or the next slot's id would be read from it.
        return id == closed ? new Skill { moreInfo = reader.readUTF() } : SkillRegistry.find(id);
    }
}
