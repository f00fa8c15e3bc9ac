using System.Diagnostics;
using System.Globalization;

namespace Vorlan.Bench;

/// <summary>
/// The time from "OK" in the login form to the first step on a map, at the game's own pace, each in a fresh process. The
/// practice server runs beside it; a real one adds its distance.
/// </summary>
public static class LoginBench
{
    public const string login = "--login";
    private const int rounds = 3;
    private const double longestMs = 1000;

    public static void run(Table table)
    {
        double best = double.MaxValue;
        for (int round = 0; round < rounds; round++) best = Math.Min(best, StartBench.measure(login).ms);
        table.add("from OK in the login form to the first step: ms", best, longestMs);
    }

    public static int runMeasured()
    {
        using var game = new GameRun();
        game.download();
        var form = GameView.loginScreen = new LoginScreen();
        form.switchToMe();
        form.userField.setText("practice");
        form.passwordField.setText("practice");

        long start = Stopwatch.GetTimestamp();
        form.okButton.performAction();
        game.play();
        int x = Char.myChar().cx;
        Host.changeKey(HostKey.RIGHT, down: true, shift: false);
        game.runUntil(() => Char.myChar().cx != x);
        double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"measured {ms} 0"));
        return 0;
    }
}
