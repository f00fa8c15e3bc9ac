/*
 * Turns the action of a chosen command into its effect. The show methods build commands that carry
 * an action number and an object, and performScreenAction gets both back to send a request, open
 * the panel or clear the question. Questions at the edge share promptBar, so there is one at a
 * time; menus share GameView.menu, whose selected entry tells which line was chosen. Time passes
 * between question and answer, so several cases look the player up again by id before acting.
 */
namespace Vorlan;

/// <summary>What the commands of the game do, and the questions that the screen asks.</summary>
public partial class GameScreen
{
    private const int guideTemplateId = 5;
    private const int pickUpBubbleIcon = 5820;
    private const int pickUpBubbleTime = 100000;

    /// <summary>Carries out the action of a command that has no listener of its own.</summary>
    public void performScreenAction(int action, object? param)
    {
        var service = RequestService.getInstance();
        var me = Char.myChar();
        Char? focus = me.charFocus;
        // Null when param is something else, such as an invitation, a slot or a pair; neighbour is
        // then null as well.
        var player = param as Char;
        // Whom the panel shows may have left the map.
        Char? neighbour = player == null ? null : findCharById(player.charId);
        switch (action)
        {
            case ScreenAction.closeDialog or ScreenAction.closeDialog2 or ScreenAction.closeDialog3:
                GameView.endDialog();
                break;
            case ScreenAction.closeMenu or ScreenAction.closeMenu2:
                GameView.menu.shown = false;
                break;

            case ScreenAction.acceptDuel:
                answerPrompt();
                // The id is taken from the command's own player and not from neighbour, so the
                // answer goes out even when that player has left the map. Only the focus needs
                // somebody who is still there.
                service.sendDuelAction(DuelStep.ACCEPT, FightMode.DUEL, player?.charId ?? -1);
                if (player != null) service.sendCharMove();
                if (neighbour != null) me.setFocusObject(neighbour);
                break;
            case ScreenAction.acceptPractice:
                answerPrompt();
                service.sendDuelAction(DuelStep.ACCEPT, FightMode.PRACTICE, player?.charId ?? -1);
                if (neighbour != null) me.setFocusObject(neighbour);
                break;
            case ScreenAction.inviteToDuel:
                GameView.endDialog();
                // The other player may take time to answer, or never do: nothing waits for that.
                if (neighbour != null) service.sendDuelAction(DuelStep.INVITE, FightMode.DUEL, neighbour.charId);
                break;
            case ScreenAction.inviteToPractice:
                GameView.endDialog();
                if (neighbour != null) service.sendDuelAction(DuelStep.INVITE, FightMode.PRACTICE, neighbour.charId);
                break;
            case ScreenAction.declinePractice:
                GameView.endDialog();
                if (focus != null) service.sendDuelAction(DuelStep.DECLINE, FightMode.PRACTICE, focus.charId);
                break;

            case ScreenAction.exitGame:
                GameView.endDialog();
                AppShell.exitApp();
                break;
            case ScreenAction.dropPrompt:
                // Takes away the bar alone; a dialog stays open, unlike with answerPrompt.
                promptBar = null;
                break;
            case ScreenAction.attackOnArrival:
                doAttack(forced: true);
                forgetKeys();
                break;

            case ScreenAction.openPanel or ScreenAction.openPanel2:
                openMainPanel();
                break;
            case ScreenAction.nextFocus:
                me.findFocus();
                break;
            case ScreenAction.mainPanelPage:
                GameView.panel.closePanel();
                break;
            case ScreenAction.deathMenu:
                showDeathMenu();
                break;
            case ScreenAction.npcMenuEntry when param is Npc npc:
                chooseNpcMenuEntry(npc);
                break;
            case ScreenAction.useSlotSkill:
                // The cast to uint rules out a negative slot too, as -1 becomes 4294967295, which
                // is beyond the length of the array.
                if ((uint)selectedSkillSlot < (uint)barSkills.Length) selectAndUseSkill(barSkills[selectedSkillSlot]);
                center = null;
                break;

            case ScreenAction.viewFocusedPlayer:
                if (focus != null)
                {
                    InfoDialog.showWait();
                    viewPlayer(focus);
                }
                break;
            case ScreenAction.addFriend when player != null:
                service.sendFriendAction(FriendStep.ADD, player.charId);
                break;
            case ScreenAction.inviteToTrade when player != null:
                service.sendTradeAction(TradeStep.INVITE, player.charId);
                break;
            case ScreenAction.acceptTrade:
                answerPrompt();
                if (player != null) service.sendTradeAction(TradeStep.ACCEPT, player.charId);
                break;
            // The pair holds the player whose menu was shown and the number of the entry.
            // neighbour can't be used, since param is no Char here, so presence is checked in the
            // guard. For a player who has left, neither the wait dialog nor the request comes.
            case ScreenAction.playerMenuEntry when param is (Char asked, int choice) && findCharById(asked.charId) != null:
                InfoDialog.showWait();
                service.sendPlayerMenuChoice(asked.charId, choice);
                break;
            case ScreenAction.putOnScreenSlot when param is SlotChoice slot:
                // The change comes before the saving, so that the new choice is stored. The key
                // slots below work in the same way on their own array.
                putOnSlot(onScreenSkills, slot);
                saveOnScreenSkills();
                break;
            case ScreenAction.putOnKeySlot when param is SlotChoice slot:
                putOnSlot(keySkills, slot);
                saveKeySkills();
                break;

            case ScreenAction.foundClan:
                service.sendClanSetting(ClanSetting.WISH_TO_FOUND);
                break;
            case ScreenAction.acceptClan when param is ClanInvitation invitation:
                answerPrompt();
                service.sendClanInvite(ClanInviteStep.ACCEPT, clanId: invitation.clanId, inviteCode: invitation.inviteCode);
                break;
            case ScreenAction.refuseClan when param is ClanInvitation invitation:
                answerPrompt();
                service.sendClanInvite(ClanInviteStep.REFUSE, clanId: invitation.clanId, inviteCode: invitation.inviteCode);
                break;
            case ScreenAction.inviteToClan when neighbour != null:
                service.sendClanInvite(ClanInviteStep.INVITE, neighbour.charId);
                break;
            // The focus goes to the player found on the map now, not to the object in the command,
            // which may be an older one with the same id.
            case ScreenAction.useSkill when param is (Char friend, Skill skill) && findCharById(friend.charId) is { } present:
                me.setFocusObject(present);
                selectAndUseSkill(skill);
                break;

            case ScreenAction.chooseServer:
                // The screen is made at the first use and kept for later ones.
                GameView.serverButtonScreen ??= new CommandBarScreen();
                GameView.serverButtonScreen.switchToMe();
                GameView.endDialog();
                break;
            case ScreenAction.connectionFailed:
                GameView.getInstance().onConnectionFail();
                GameView.endDialog();
                break;
            case ScreenAction.returnHome:
                service.requestReturnHome();
                break;
            case ScreenAction.reviveNow:
                service.requestRevive();
                break;
            case ScreenAction.fuseForEver:
                service.sendDiscipleCommand(DiscipleOrder.FUSE_FOR_EVER);
                GameView.endDialog();
                break;
        }
    }

    /// <summary>Asks something at the edge of the screen; a new question takes the place of the old one.</summary>
    public void showPrompt(string text, Command left, Command right)
    {
        // Read before the bar is replaced, as afterwards promptBar is never null. Only a question
        // that pushes another one away is told to wait until it has been seen.
        bool takesPlace = promptBar != null;
        promptBar = new PromptBar();
        promptBar.show(text, left, right);
        if (takesPlace) promptBar.waitUntilSeen();
    }

    /// <summary>Asks whether to follow an invitation into a clan.</summary>
    public void showConfirmDialog(string text, int clanId, int inviteCode)
    {
        // Both commands carry the same invitation, because refusing needs the clan and the code as
        // much as accepting does.
        var invitation = new ClanInvitation { clanId = clanId, inviteCode = inviteCode };
        showPrompt(
            text,
            new Command(TextTable.yes, ScreenAction.acceptClan, invitation),
            new Command(TextTable.no, ScreenAction.refuseClan, invitation));
    }

    /// <summary>Asks whether to accept a duel or a practice fight.</summary>
    public void showInviteDialog(int charId, string text, sbyte type)
    {
        Char? player = findCharById(charId);
        // An invitation from somebody who isn't on this map, or of another type, is dropped
        // without a question.
        if (player == null || type is not (FightMode.DUEL or FightMode.PRACTICE)) return;
        int accept = type == FightMode.PRACTICE ? ScreenAction.acceptPractice : ScreenAction.acceptDuel;
        // Accepting sends the answer for the right kind of fight. Closing only removes the bar,
        // and the server isn't told.
        showPrompt(
            text,
            new Command(TextTable.ok, accept, player),
            new Command(TextTable.close, ScreenAction.dropPrompt, player));
    }

    /// <summary>Asks whether to trade with another player.</summary>
    public void showPlayerRequestDialog(int charId)
    {
        Char? player = findCharById(charId);
        if (player != null)
        {
            // As with a fight, only a yes is sent to the server; a no just drops the bar.
            showPrompt(
                player.name + TextTable.tradeRequestSuffix,
                new Command(TextTable.yes, ScreenAction.acceptTrade, player),
                new Command(TextTable.no, ScreenAction.dropPrompt, player));
        }
    }

    public void showNpcMenu(string[] captions, Npc npc)
    {
        var commands = new ObjectList<Command>();
        // The entries all carry the same action and the same npc. What tells them apart is their
        // place in the menu, read later from GameView.menu.selected, so the order of the captions
        // must match what the receiver expects.
        foreach (string caption in captions) commands.addElement(new Command(caption, ScreenAction.npcMenuEntry, npc));
        GameView.menu.startAt(commands, 2);
    }

    /// <summary>Lets the guide ask whether the item in focus shall be picked up.</summary>
    public void askPickItem()
    {
        int guideFace = mainTicker.iconTable[Char.myChar().race][2];
        // This guide is made for the question alone and stands at x -100, left of the map. Its
        // mapItemId is what later makes chooseNpcMenuEntry pick up the item instead of answering
        // an npc.
        var guide = new Npc(guideTemplateId, 0, -100, 100, guideTemplateId, guideFace) { mapItemId = ItemMap.askedItem };
        // Yes has to come first, since entry 0 is taken as consent.
        showNpcMenu([TextTable.yes, TextTable.no], guide);
        SpeechBubble.createBubbleWithIcon(TextTable.confirmPickUp, pickUpBubbleTime, guide, pickUpBubbleIcon);
    }

    public void showDeathMenu()
    {
        var commands = new ObjectList<Command>();
        // The captions start at index 1 of the table. Waiting has no case of its own in
        // performScreenAction, so choosing it sends nothing, while the other two entries each send
        // a request.
        commands.addElement(new Command(TextTable.deathOptions[1], ScreenAction.waitWhileDead));
        commands.addElement(new Command(TextTable.deathOptions[2], ScreenAction.returnHome));
        commands.addElement(new Command(TextTable.deathOptions[3], ScreenAction.reviveNow));
        GameView.menu.startAt(commands, 3);
    }

    public void openMainPanel()
    {
        GameView.panel.openMainTabs();
        GameView.panel.show();
    }

    /// <summary>Sends a typed line to the map, or to the player who spoke last.</summary>
    public void onChatFromMe(string text, string to)
    {
        ChatInputBox.getInstance().shown = false;
        // A line that is understood as a command for auto play ends here and is not sent to other
        // players.
        if (AutoPlayPanel.instance.handleChatCommand(text)) return;
        // The target is recognised by its caption: chatPlayer means a private line, anything else
        // the map.
        if (to == TextTable.chatPlayer)
        {
            // The receiver is whoever the second ticker names as speaker at this moment. When that
            // is the player's own character, nothing is sent.
            if (secondTicker.speakerId != Char.myChar().charId) RequestService.getInstance().sendPrivateChat(text, secondTicker.speakerId);
        }
        else if (text.Length > 0)
        {
            RequestService.getInstance().sendMapChat(text);
        }
    }

    public void onCancelChat()
    {
    }

    private void answerPrompt()
    {
        // An answer can come from the bar or from a dialog, so both are cleared before the reply
        // is sent.
        promptBar = null;
        GameView.endDialog();
    }

    private static void chooseNpcMenuEntry(Npc npc)
    {
        MapEffectBase.topEffects.removeAllElements();
        MapEffectBase.mapEffects.removeAllElements();
        int entry = GameView.menu.selected;
        // An id other than 0 marks the guide from askPickItem. For entry 0 the item is requested;
        // for entry 1, the no, nothing is sent. With other npcs the server gets the template id
        // and the number of the entry, and decides what that means.
        if (npc.mapItemId != 0)
        {
            if (entry == 0) RequestService.getInstance().pickItemOnMap(npc.mapItemId);
        }
        else if (npc.template != null)
        {
            RequestService.getInstance().confirmNpcMenu(npc.template.id, entry);
        }
    }

    /// <summary>Opens the panel's view of another player and asks the server for its contents.</summary>
    private void viewPlayer(Char player)
    {
        // The panel is opened for this player before the two requests go out, so it is already
        // there when the answers arrive.
        buildCharacterCommands(player);
        GameView.panel.openPlayerCommands(player);
        GameView.panel.show();
        RequestService.getInstance().requestPlayerInfo(player.charId);
        RequestService.getInstance().requestPlayerMenu(player.charId);
    }
}
