/*
 * Paints the band above the list, with a picture on the left and lines of text beside it.
 * paintTopArea clips and fills the band, then calls the header painter registered for the panel's
 * type; several of these choose a further painter by the current tab. The texts are kept in the
 * shared headerLines and are rebuilt when the values they were made from change. Most lines pass
 * through paintWhole, which measures the room left beside the close button and lets a text scroll
 * when it does not fit.
 */
namespace Vorlan;

// The band above the tabs: a face, and up to four lines about the one whose list it is.
public partial class GamePanel
{
    private const int bandHeight = 50;
    private const int colorBand = 0x987B55;
    private const int faceX = 25;
    private const int lineX = 60;
    private const int numbersX = 52;
    /// <summary>Between a face and the close button.</summary>
    public const int headerRoom = closeButtonX - lineX;
    private const int chestIcon = 526;
    private const int zoneIcon = 561;
    private const int combineIcon = 1410;
    private const int capsuleMarkIcon = 5427;

    public string[]? combineTopLines;
    public static ref string shopTopText => ref LoginState.now.shopTopText;

    /// <summary>
    /// Texts kept between frames and shared by the headers. A painter passes the values behind its
    /// text to isOld and rebuilds the text when that returns true. Whatever appears in a text must
    /// therefore be part of its key, and two lines shown together need different slots, or they
    /// would overwrite each other.
    /// </summary>
    private readonly NumberLine[] headerLines = [new(), new(), new(), new()];

    public void paintTopArea(Graphics g)
    {
        // The clip is set before the painters run, so that what they draw stays inside the band.
        g.setClip(panelX + 1, panelY, panelW - 2, listY - 2);
        g.setColor(colorBand);
        g.fillRect(panelX, panelY, panelW - 2, bandHeight);
        // A panel type without a header painter shows the plain coloured band.
        panelTypes[type].paintHeader?.Invoke(this, g);
    }

    // Which header belongs to the current tab.

    private void paintMainHeader(Graphics g)
    {
        // This comes before the face is drawn, because paintClanHeader draws the face itself, at a
        // height that depends on its view.
        if (currentTab == 3 && hasClanTab)
        {
            paintClanHeader(g);
            return;
        }
        paintFace(g, Char.myChar());
        switch (currentTab)
        {
            case 0: paintOwnSummary(g); break;
            case 1: paintBagHeader(g); break;
            case 2: paintPotentialHeader(g); break;
            // Also covers tab 3 when the panel has no clan tab there.
            default: paintAccountLines(g); break;
        }
    }

    public void paintOwnHeader(Graphics g)
    {
        paintFace(g, Char.myChar());
        paintOwnSummary(g);
    }

    private void paintViewedHeader(Graphics g)
    {
        // With nobody to view the band stays empty.
        if (viewedChar == null) return;
        paintFace(g, viewedChar);
        paintCharSummary(g, viewedChar);
    }

    private void paintChestHeaders(Graphics g)
    {
        // The first tab lists the chest; the others show the player's own face and bag values.
        if (currentTab == 0)
        {
            paintIcon(g, chestIcon);
            paintChestHeader(g);
            return;
        }
        paintFace(g, Char.myChar());
        paintBagHeader(g);
    }

    private void paintCombineHeaders(Graphics g)
    {
        if (currentTab != 0)
        {
            paintOwnHeader(g);
            return;
        }
        // Stays in use when no character in GameScreen.npcs has the id combineNpcId. If several
        // match, the last one gives the picture.
        int icon = combineIcon;
        foreach (Npc npc in GameScreen.npcs.items)
        {
            if (npc.template?.id == combineNpcId) icon = npc.avatarImageId;
        }
        paintIcon(g, icon);
        paintCombineHeader(g);
    }

    private void paintTradeHeaders(Graphics g)
    {
        // The second panel shows the other player whatever its tab is; in the main panel that is
        // tab 2.
        if (currentTab == 2 || isSecondPanel)
        {
            paintViewedHeader(g);
            return;
        }
        paintFace(g, Char.myChar());
        paintTradeHeader(g);
    }

    private void paintDiscipleHeaders(Graphics g)
    {
        // Tab 2 is about the player's own bag, so it must return before the pet's face is drawn
        // over it.
        if (currentTab == 2)
        {
            paintFace(g, Char.myChar());
            paintBagHeader(g);
            return;
        }
        paintFace(g, Char.myPet());
        if (currentTab == 0) paintPetHeader(g);
        else paintPetStatusHeader(g);
    }

    // Drawing.

    private int centreX => panelX + (panelW - 50) / 2 + 45;

    /// <summary>
    /// The picture is anchored by its bottom edge, so faces of different heights stand on the same
    /// line.
    /// </summary>
    private void paintFace(Graphics g, Char character, int bottom = bandHeight) => paintIcon(g, character.getAvatarId(), bottom);

    private void paintIcon(Graphics g, int icon, int bottom = bandHeight) =>
        SmallImageCache.drawSmallImage(g, icon, panelX + faceX, bottom, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.BOTTOM);

    /// <summary>The upper lines end before the close button.</summary>
    private int roomAt(int x, int y) => (y < closeButtonY + 16 ? closeButtonX - 2 : panelW - 3) - (x - panelX);

    private void paintYellow(Graphics g, string text, int x, int y) => paintWhole(g, text, x, y, GameFont.tahoma7Yellow, GameFont.tahoma7Grey);

    private void paintWhite(Graphics g, string text, int x, int y) => paintWhole(g, text, x, y, GameFont.tahoma7bWhite, GameFont.tahoma7bBrown);

    /// <summary>A line that is too long even in narrow letters runs.</summary>
    private void paintWhole(Graphics g, string text, int x, int y, GameFont font, GameFont border)
    {
        // The room depends on y as well as x: the same text can fit on a low line and have to
        // scroll on one beside the close button.
        int room = roomAt(x, y);
        if (font.canFit(text, room)) font.drawStringFit(g, text, x, y, GameFont.LEFT, room, border);
        else ScrollingText.paint(g, text, x, y, room, 12, font);
    }

    private void paintPlain(Graphics g, string text, int x, int y) =>
        GameFont.tahoma7White.drawStringFit(g, text, x, y, GameFont.LEFT, roomAt(x, y));

    /// <summary>"label: number".</summary>
    private string numberLine(int index, string label, long number, int room)
    {
        // The key holds the label and the number but not the room. A slot must therefore be drawn
        // at the same place as long as these two stay the same, since the choice between long and
        // short numbers is kept with the text.
        NumberLine line = headerLines[index];
        if (line.isOld(label, number)) line.text = joinNumbers(label + ": ", room, number);
        return line.text;
    }

    private void paintNumber(Graphics g, int index, string label, long number, int x, int y) =>
        paintYellow(g, numberLine(index, label, number, roomAt(x, y)), x, y);

    /// <summary>"label: number / number".</summary>
    private void paintPair(Graphics g, int index, string label, long number, long most, int x, int y)
    {
        NumberLine line = headerLines[index];
        if (line.isOld(label, number, most)) line.text = joinNumbers(label + ": ", roomAt(x, y), number, most);
        paintYellow(g, line.text, x, y);
    }

    /// <summary>Grouped numbers, or short ones with their unit where those have no room.</summary>
    private static string joinNumbers(string label, int room, params long[] numbers)
    {
        // Measured in the yellow font, which the callers draw with. If the grouped form is too
        // wide, all the numbers switch to the short form together; that form is not measured here,
        // but paintWhole still narrows or scrolls it.
        string text = label + string.Join(" / ", numbers.Select(TextUtils.formatNumberGrouped));
        return GameFont.tahoma7Yellow.canFit(text, room) ? text : label + string.Join(" / ", numbers.Select(Util.formatNumberWithUnit));
    }

    private void paintCharSummary(Graphics g, Char character)
    {
        int x = panelX + lineX;
        string name = character.name;
        // The seven spaces push the name to the right of the mark, which is drawn at panelX + 55
        // while the text begins at panelX + 60.
        if (GameScreen.nameIconFlag == 1)
        {
            if (markedName.isOld(name, 0)) markedName.text = "       " + name;
            name = markedName.text;
            SmallImageCache.drawSmallImage(g, capsuleMarkIcon, panelX + 55, 4, Graphics.TRANSFORM_NONE, 0);
        }
        paintWhite(g, name, x, 4);
        // The name was replaced by its padded form above, so the measured width includes the
        // spaces and the badge lands one pixel behind the last letter.
        if (character.hasBadgeZero) TimedEffectRegistry.paintFirstAt(g, x + 1 + GameFont.tahoma7bWhite.getWidth(name), 4);
        if (character.maxVitality > 0)
        {
            // The label may take 33 pixels, from panelX + 60 to panelX + 93, and so ends before
            // the bar at panelX + 95.
            GameFont.tahoma7Yellow.drawStringFit(g, TextTable.vitalityLabel, x, 16, GameFont.LEFT, 33, GameFont.tahoma7Grey);
            paintVitalityBar(g, character, panelX + 95, 19);
        }
        if (character.power >= 1) paintYellow(g, powerTitleOf(character), x, 27);
        paintNumber(g, 0, TextTable.powerLabel, character.power, x, 38);
    }

    private readonly NumberLine markedName = new();
    private readonly NumberLine powerTitle = new();

    private string powerTitleOf(Char character)
    {
        // For anyone but the player the title is taken ready made from petInfoText. The player's
        // own title is built from the level and kept until level or progress changes.
        if (!character.isMe) return character.petInfoText;
        if (powerTitle.isOld("", character.powerLevel, character.powerLevelProgress)) powerTitle.text = character.getPowerLevelText();
        return powerTitle.text;
    }

    private void paintVitalityBar(Graphics g, Char character, int x, int y)
    {
        g.drawImage(GameScreen.imgBarEmpty, x, y, 0);
        // Multiplying before dividing matters, as whole-number division of vitality by its maximum
        // would give 0 for anything below full. A bar of 40 pixels with 25 of 50 gives 40 * 25 /
        // 50 = 20. The maximum is raised to at least 1 to avoid dividing by zero, and a negative
        // width is cut to 0 below.
        int width = Graphics.getImageWidth(GameScreen.imgBarFull) * character.vitality / Math.Max((short)1, character.maxVitality);
        g.drawRegion(GameScreen.imgBarFull, 0, 0, Math.Max(0, width), Graphics.getImageHeight(GameScreen.imgBarFull), Graphics.TRANSFORM_NONE, x, y, 0);
    }

    private void paintOwnSummary(Graphics g) => paintCharSummary(g, Char.myChar());

    private void paintBagHeader(Graphics g)
    {
        var me = Char.myChar();
        int x = panelX + numbersX;
        paintPair(g, 0, TextTable.hpLabel, me.hp, me.maxHp, x, 2);
        paintPair(g, 1, TextTable.kiLabel, me.mp, me.maxMp, x, 14);
        paintNumber(g, 2, TextTable.attackLabel, me.attack, x, 26);
        NumberLine armor = headerLines[3];
        // Two values share this line, so both are in the key; a change of either rebuilds it.
        if (armor.isOld(TextTable.armorLabel, me.armor, me.critical))
        {
            armor.text = TextTable.armorLabel + ": " + TextUtils.formatNumberGrouped(me.armor) + ", " + TextTable.criticalLabel + ": " + me.critical + "%";
        }
        paintYellow(g, armor.text, x, 38);
    }

    private void paintPetHeader(Graphics g)
    {
        var pet = Char.myPet();
        int x = panelX + numbersX;
        paintNumber(g, 0, TextTable.powerLabel, pet.power, x, 4);
        if (pet.power >= 1) paintYellow(g, powerTitleOf(pet), x, 16);
        // Values below 1 leave their line blank; the lines under it do not move up.
        if (pet.attack >= 1) paintNumber(g, 1, TextTable.attackLabel, pet.attack, x, 27);
        if (pet.maxVitality > 0) paintPair(g, 2, TextTable.vitalityLabel, pet.vitality, pet.maxVitality, x, 38);
    }

    private void paintPetStatusHeader(Graphics g)
    {
        var pet = Char.myPet();
        int x = panelX + numbersX;
        // The slots are fixed to values, not to heights: armor sits in slot 2 and status in slot 3
        // because hp and mp take the first two.
        NumberLine hp = headerLines[0], mp = headerLines[1], armor = headerLines[2], status = headerLines[3];
        if (armor.isOld(TextTable.criticalLabel, pet.critical, pet.armor))
        {
            armor.text = TextTable.criticalLabel + ": " + pet.critical + "   " + TextTable.armorLabel + ": " + pet.armor;
        }
        if (status.isOld(TextTable.status, pet.petMode))
        {
            // The cast to uint turns a negative mode into a huge number, so one comparison rejects
            // both ends of the range. An unknown mode shows the label without a name.
            status.text = TextTable.status + ": " + ((uint)pet.petMode < (uint)petCommands.Length ? petCommands[pet.petMode] : "");
        }
        if (hp.isOld("HP: ", pet.hp, pet.maxHp)) hp.text = "HP: " + pet.hp + "/" + pet.maxHp;
        if (mp.isOld("MP: ", pet.mp, pet.maxMp)) mp.text = "MP: " + pet.mp + "/" + pet.maxMp;
        paintWhite(g, hp.text, x, 4);
        paintWhite(g, mp.text, x, 16);
        paintYellow(g, armor.text, x, 27);
        paintYellow(g, status.text, x, 38);
    }

    private void paintPotentialHeader(Graphics g)
    {
        var me = Char.myChar();
        int x = centreX;
        int tick = GameView.gameTick;
        // Makes the two numbers tremble by one pixel in the last 9 of 20 ticks. At tick 14, 14 % 4
        // / 2 is 1; at tick 16 it is 0; from 0 to 10 in the cycle they stand still.
        int shake = tick % 20 >= 11 ? tick % 4 / 2 : 0;
        NumberLine top = headerLines[0];
        if (top.isOld("Top ", me.topRank)) top.text = "Top " + me.topRank;
        paintCentred(g, GameFont.tahoma7White, top.text, x, 2);
        paintCentred(g, GameFont.tahoma7Yellow, TextTable.potentialPoints, x, 14);
        paintCentred(g, GameFont.tahoma7White, headerLines[1].grouped(me.potential), x + shake, 26);
        paintCentred(g, GameFont.tahoma7Yellow, numberLine(2, TextTable.activePointsLabel, me.activePoints, panelW - 54), x + shake, 38);
    }

    private static void paintCentred(Graphics g, GameFont font, string text, int x, int y) =>
        font.drawStringBorder(g, text, x, y, GameFont.CENTER, GameFont.tahoma7Grey);

    private void paintAccountHeader(Graphics g)
    {
        paintFace(g, Char.myChar());
        paintAccountLines(g);
    }

    private void paintAccountLines(Graphics g)
    {
        var me = Char.myChar();
        int server = ServerSelectScreen.selectedServer;
        NumberLine title = headerLines[0], name = headerLines[1], account = headerLines[2];
        if (title.isOld(TextTable.gameTitle, 0)) title.text = TextTable.gameTitle + " " + AppShell.version;
        if (name.isOld(me.name, 0)) name.text = TextTable.character + ": " + me.name;
        if (account.isOld(TextTable.accountServer, server))
        {
            // A server index outside the list, negative ones included, leaves the name empty
            // instead of failing.
            account.text = TextTable.accountServer + " " + ((uint)server < (uint)ServerSelectScreen.serverNames.Length ? ServerSelectScreen.serverNames[server] : "") + ":";
        }
        paintWhite(g, title.text, lineX, 4);
        paintYellow(g, name.text, lineX, 16);
        if (me.hasBadgeZero) TimedEffectRegistry.paintFirstAt(g, lineX + 1 + GameFont.tahoma7Yellow.getWidth(name.text), 16);
        paintYellow(g, account.text, lineX, 27);
        // The account name is read from the login form. Without a login screen, or with a quick
        // account, the player counts as not registered.
        paintYellow(g, GameView.loginScreen is { quickAccount: false } login ? login.userField.text : TextTable.notRegistered, lineX, 39);
    }

    private void paintShopHeader(Graphics g)
    {
        // The last tab is the player's own while there is no second panel.
        bool isOwnTab = currentTab == tabCaptions.Length - 1 && GameView.panel2 == null;
        if (isOwnTab)
        {
            paintOwnHeader(g);
            return;
        }
        if (Char.myChar().npcFocus is { } npc) paintIcon(g, npc.avatarImageId);
        int x = panelX + lineX;
        // Pages exist in the market alone. The length check also guards the reads of pageCount
        // below, and pageIndex must cover the same tabs.
        bool hasPage = shopKind == ShopKind.MARKET && currentTab < pageCount.Length;
        if (hasPage && headerLines[0].isOld(TextTable.page, pageIndex[currentTab], pageCount[currentTab]))
        {
            // pageIndex counts from zero, so index 0 of 5 pages is shown as 1/5.
            headerLines[0].text = TextTable.page + " " + (pageIndex[currentTab] + 1) + "/" + pageCount[currentTab];
        }
        if (selected == -1)
        {
            // In the market the greeting moves up to 5 and 17 so that the page line fits at 29;
            // elsewhere its two lines stand at 14 and 26.
            int top = shopKind == ShopKind.MARKET ? 5 : 14;
            paintPlain(g, TextTable.hello, x, top);
            paintPlain(g, shopTopText, x, top + 12);
            if (hasPage) paintPlain(g, headerLines[0].text, x, 29);
            return;
        }
        Item?[][] shop = Char.myChar().shopItems;
        // The tab, the row and the place itself are checked in this order, since each read depends
        // on the one before. When there is no item, the band keeps the picture of the shop's owner
        // and no text.
        if (currentTab >= shop.Length || selected >= shop[currentTab].Length || shop[currentTab][selected] is not { } item) return;
        x = panelX + 55;
        if (hasPage && isMainPanel && currentTab <= 3) paintWhite(g, headerLines[0].text, x, 4);
        paintWhite(g, item.template.name, x, 24);
        int power = item.template.requiredPower;
        if (headerLines[1].isOld(TextTable.powerRequired, power))
        {
            headerLines[1].text = TextTable.powerRequired + " " + Util.formatNumberWithUnit(power);
        }
        // Yellow tells that the player is still too weak, green that the power suffices; equal
        // power is enough.
        if (Char.myChar().power < power) paintYellow(g, headerLines[1].text, x, 35);
        else GameFont.tahoma7Green.drawStringFit(g, headerLines[1].text, x, 35, GameFont.LEFT, roomAt(x, 35));
    }

    private void paintChestHeader(Graphics g)
    {
        int places = Char.myChar().boxItems.Length;
        if (headerLines[0].isOld(TextTable.used, chestItemCount, places))
        {
            headerLines[0].text = TextTable.used + ": " + chestItemCount + "/" + places + " " + TextTable.slotWord;
        }
        paintWhite(g, TextTable.chest, lineX, 4);
        paintYellow(g, headerLines[0].text, lineX, 16);
    }

    private void paintZoneHeader(Graphics g)
    {
        paintIcon(g, zoneIcon);
        NumberLine zone = headerLines[0];
        if (zone.isOld(TextTable.zone, MapTiles.zone)) zone.text = TextTable.zone + " " + MapTiles.zone;
        paintWhite(g, zone.text, lineX, 4);
        paintYellow(g, MapTiles.mapName, lineX, 16);
        // The bare zone number is drawn over the icon, centred on faceX, and has its own slot
        // because slot 0 holds the text with the label.
        GameFont.tahoma7bWhite.drawString(g, headerLines[1].plain(MapTiles.zone), faceX, 27, GameFont.CENTER);
    }

    private void paintLocationHeader(Graphics g)
    {
        paintFace(g, Char.myChar());
        int planet = MapTiles.planetId;
        paintWhite(g, (uint)planet < (uint)TextTable.raceNames.Length ? TextTable.raceNames[planet] : "", lineX, 4);
        // On the maps 135 to 138 the zone is shown as a floor beside the map's name. Elsewhere the
        // key gets -1 in its place, so a change of zone does not rebuild a text that does not
        // contain it.
        bool hasFloors = MapTiles.mapId is >= 135 and <= 138;
        NumberLine map = headerLines[0], quest = headerLines[1];
        if (map.isOld(MapTiles.mapName, hasFloors ? MapTiles.zone : -1))
        {
            map.text = hasFloors ? MapTiles.mapName + " " + TextTable.floorLevel + MapTiles.zone : MapTiles.mapName;
        }
        if (quest.isOld(TextTable.questPlace, 0)) quest.text = TextTable.questPlace + ": ";
        paintYellow(g, map.text, lineX, 16);
        paintWhite(g, quest.text, lineX, 27);
        int target = GameScreen.getQuestTargetMap();
        // A target without a name in the list, such as a negative number, is shown as a random
        // place.
        paintYellow(g, (uint)target < (uint)MapTiles.mapNames.Length ? MapTiles.mapNames[target] : TextTable.randomPlace, lineX, 38);
    }

    private void paintTradeHeader(Graphics g)
    {
        paintYellow(g, TextTable.selectItem, lineX, 4);
        paintYellow(g, TextTable.lockTrade, lineX, 16);
        paintYellow(g, TextTable.waitOpponentLock, lineX, 27);
        paintYellow(g, TextTable.pressDone, lineX, 38);
    }

    private void paintCombineHeader(Graphics g)
    {
        if (combineTopLines == null) return;
        for (int i = 0; i < combineTopLines.Length; i++)
        {
            // The lines stand 14 pixels apart at 5, 19, 33 and 47; a fifth would begin at 61,
            // below the band of 50.
            GameFont.tahoma7White.drawStringFit(g, combineTopLines[i], centreX, 5 + 14 * i, GameFont.CENTER, headerRoom);
        }
    }

    private void paintClanHeader(Graphics g)
    {
        var me = Char.myChar();
        // The face stands one pixel lower in the view of the members of a clan.
        paintFace(g, me, clanMemberView && me.clan != null ? bandHeight + 1 : bandHeight);
        if (me.clan == null)
        {
            GameFont.tahoma7bWhite.drawString(g, TextTable.notInClan, (listW - 50) / 2 + 50, 20, GameFont.CENTER);
            return;
        }
        // The member view can show a clan other than the player's own, and falls back to the own
        // one while currClan is not set. The other view shows the player's own clan.
        ClanRecord clan = clanMemberView && currClan != null ? currClan : me.clan;
        NumberLine upper = headerLines[0], lower = headerLines[1];
        if (clanMemberView)
        {
            if (upper.isOld(TextTable.member, clan.memberCount, clan.maxMembers))
            {
                upper.text = TextTable.member + ": " + clan.memberCount + "/" + clan.maxMembers;
            }
            if (lower.isOld(clan.leaderName, 0)) lower.text = TextTable.clanLeader + ": " + clan.leaderName;
        }
        else
        {
            if (upper.isOld(clan.points, 0)) upper.text = TextTable.achievementPoints + ": " + clan.points;
            if (lower.isOld(TextTable.clanCapsule, clan.capsules, clan.level))
            {
                lower.text = TextTable.clanCapsule + ": " + clan.capsules + "  -  " + TextTable.levelLabel + ": " + clan.level;
            }
        }
        paintWhite(g, clan.name, lineX, 4);
        paintYellow(g, upper.text, lineX, 16);
        paintYellow(g, lower.text, lineX, 27);
        // The slogan goes straight to the scrolling text, without first testing whether it would
        // fit.
        ScrollingText.paint(g, clan.slogan, lineX, 38, listW - 70, rowH, GameFont.tahoma7Yellow);
    }
}
