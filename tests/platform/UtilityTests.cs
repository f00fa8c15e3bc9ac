/*
 * Pins down the small helpers for numbers, times, geometry, chance, Telex typing, the clock and
 * the failure log. Most tests are tables of input and exact result, with rows placed on both sides
 * of a limit. Those that need a still clock or an empty log make a TestHost first, while the
 * others call the helpers directly.
 */
namespace Vorlan.Tests.Platform;

public class UtilityTests
{
    /// <summary>
    /// Decimals are cut, not rounded, and closing zeros are dropped: 1009 is 1.009 thousand and
    /// gives "1k", and 999999 stays below "1000k". The last row has no positive counterpart in a
    /// long, so taking its absolute value would fail.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1k")]
    [InlineData(1009, "1k")]
    [InlineData(1050, "1,05k")]
    [InlineData(1234, "1,23k")]
    [InlineData(-1500, "-1,5k")]
    [InlineData(999999, "999,99k")]
    [InlineData(2_000_000_000, "2b")]
    [InlineData(long.MinValue, "-9223372036,85b")]
    public void Numbers_are_abbreviated(long n, string text) => Assert.Equal(text, SystemUtils.abbreviateNumber(n));

    /// <summary>
    /// The first form uses units from 10,000 on with two decimals. The money form still writes
    /// 12500 in full and cuts to one decimal, so 1,250,000 gives "1,2mil". Negative amounts get no
    /// unit in either.
    /// </summary>
    [Theory]
    [InlineData(9999, "9999", "9999")]
    [InlineData(12005, "12k", "12005")]
    [InlineData(12050, "12,05k", "12050")]
    [InlineData(12345, "12,34k", "12345")]
    [InlineData(12500, "12,5k", "12500")]
    [InlineData(3_400_000, "3,4mil", "3,4mil")]
    [InlineData(1_250_000, "1,25mil", "1,2mil")]
    [InlineData(2_000_000_000, "2bil", "2bil")]
    [InlineData(-5_000_000, "-5000000", "-5000000")]
    public void Amounts_get_a_unit(long n, string withUnit, string money)
    {
        using var host = new TestHost();
        TextTable.setLanguage(TextTable.languageEnglish);
        Assert.Equal((withUnit, money), (Util.formatNumberWithUnit(n), Util.formatMoneyShort(n)));
    }

    /// <summary>The text as it is, in whole seconds, and with one unit only.</summary>
    [Theory]
    [InlineData(0, "", "", "")]
    [InlineData(7, "07", "7", "7s")]
    [InlineData(300, "5m00", "300", "5m")]
    [InlineData(307, "5m07", "307", "5m")]
    [InlineData(7500, "2h05m", "7500", "2h")]
    [InlineData(7200, "2h", "7200", "2h")]
    [InlineData(86400 + 7200, "1d02h", "93600", "1d")]
    [InlineData(86400 + 59, "1d", "86459", "1d")]
    public void Remaining_time_is_shortened(int seconds, string text, string inSeconds, string oneUnit)
    {
        using var host = new TestHost();
        // The host's clock stands still, so the full time remains at each call. On a running clock
        // 300 seconds could already show as 4m59.
        long start = SystemUtils.currentTimeMillis();
        // Two neighbouring units are shown at most: 7500 seconds are 2 hours and 5 minutes. In
        // 86400 + 59 the hours are zero and left out, and the seconds are too small to show.
        Assert.Equal(text, SystemUtils.formatDuration(start, seconds, false, false));
        Assert.Equal(inSeconds, SystemUtils.formatDuration(start, seconds, true, false));
        Assert.Equal(oneUnit, SystemUtils.formatDuration(start, seconds, false, true));
    }

    /// <summary>
    /// Each form lasts one step longer than a clock face would suggest: 60 is still "00:60", 3659
    /// is "60:59", and days begin at 90000, which is 25 hours. Below 3660 the second form gives
    /// whole minutes, but never less than one.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00", "1ph")]
    [InlineData(60, "00:60", "1ph")]
    [InlineData(61, "01:01", "1ph")]
    [InlineData(3599, "59:59", "59ph")]
    [InlineData(3659, "60:59", "60ph")]
    [InlineData(3660, "1h1'", "1h1'")]
    [InlineData(89999, "24h59'", "24h59'")]
    [InlineData(90000, "1d1h", "1d1h")]
    [InlineData(172800, "2d0h", "2d0h")]
    public void Countdowns_change_their_form(int seconds, string countdown, string timeLeft)
    {
        TextTable.setLanguage(TextTable.languageEnglish);
        Assert.Equal((countdown, timeLeft), (TextUtils.formatCountdown(seconds), TextUtils.formatTimeLeft(seconds)));
    }

    [Fact]
    public void Dates_and_amounts_are_written_the_same_on_every_machine()
    {
        // Takes seconds and writes the hour in UTC.
        Assert.Equal(("1/1/1970 0h", "14/11/2023 22h"), (TextUtils.formatDateHour(0), TextUtils.formatDateHour(1700000000)));
        // Takes milliseconds and writes the time seven hours ahead of UTC: 22:13 becomes 5:13 on
        // the next day. Neither depends on the time zone of the machine.
        Assert.Equal(("7h0m", "5h13m"), (TextUtils.formatClockTime(0), TextUtils.formatClockTime(1700000000000)));
        string[] amounts = ["0", "999", "1.000", "10.050", "1.000.005", "-5", "-1.234"];
        Assert.Equal(amounts, new long[] { 0, 999, 1000, 10050, 1000005, -5, -1234 }.Select(TextUtils.formatNumberGrouped));
    }

    /// <summary>
    /// Whole degrees from 0 to 359, where a positive dy is 90. No direction at all counts as 270,
    /// like a negative dy alone. The last row lies just short of a full turn and must give 0, not
    /// 360.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 270)]
    [InlineData(5, 0, 0)]
    [InlineData(-5, 0, 180)]
    [InlineData(0, -3, 270)]
    [InlineData(0, 3, 90)]
    [InlineData(4, 4, 45)]
    [InlineData(-4, 4, 135)]
    [InlineData(-4, -4, 225)]
    [InlineData(4, -4, 315)]
    [InlineData(5000, -1, 0)]
    public void Vectors_have_a_direction(int dx, int dy, int angle) => Assert.Equal(angle, Util.angle(dx, dy));

    [Fact]
    public void Geometry_is_in_whole_numbers()
    {
        // 1024 stands for 1, so the sine of 30 degrees is 512. Angles outside a full turn are
        // brought back into it: 390 counts as 30 and -90 as 270.
        Assert.Equal([1024, -1024, -1024, 512], new[] { 90, 270, -90, 390 }.Select(Util.sin));
        Assert.Equal([1024, -1024, 0, 1024], new[] { 0, 180, 450, 360 }.Select(Util.cos));
        // The root is rounded down: that of 2 is 1.
        Assert.Equal([0, 0, 1, 10, 46340], new[] { 0, 1, 2, 100, int.MaxValue }.Select(Util.sqrt));
        // The far edge belongs to the rectangle: with a width of 10 from 0, x = 10 is inside and
        // 11 is not.
        Assert.True(Util.inRect(0, 0, 10, 10, 10, 10));
        Assert.False(Util.inRect(0, 0, 10, 10, 11, 10));
        Assert.Equal((1, 1024), (MathUtils.pow(2, 0), MathUtils.pow(2, 10)));
        // Empty parts are kept, also the one after a closing separator.
        Assert.Equal(["a", "b", "", "c"], Util.split("a,b,,c", ","));
        Assert.Equal(["a", ""], Util.split("a,", ","));
    }

    [Fact]
    public void Random_numbers_keep_their_range()
    {
        // With 500 draws a value that can come up is practically certain to do so. The sets
        // therefore show that the lower bound is included and the upper one is not.
        var ranged = Enumerable.Range(0, 500).Select(_ => Util.randomRange(3, 6)).ToHashSet();
        var nonZero = Enumerable.Range(0, 500).Select(_ => Util.randomNonZero(4)).ToHashSet();
        Assert.True(ranged.SetEquals([3, 4, 5]));
        Assert.True(nonZero.SetEquals([1, 2, 3]));
        Assert.Equal(7, Util.randomRange(7, 7));
        // No number lies from 1 up to but not including 1.
        Assert.Throws<ArgumentOutOfRangeException>(() => Util.randomNonZero(1));
    }

    /// <summary>
    /// Only the end of the text is converted: "hoas" keeps "ho" and turns "as" into "á". Repeating
    /// a mark takes it off again and leaves the typed letter, so "ấs" loses its tone but keeps the
    /// hat. A second, different tone and capitals change nothing.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("a", "a")]
    [InlineData("hoas", "hoá")]
    [InlineData("ás", "as")]
    [InlineData("aa", "â")]
    [InlineData("âs", "ấ")]
    [InlineData("ấs", "âs")]
    [InlineData("âa", "aa")]
    [InlineData("ưw", "uu")]
    [InlineData("đd", "dd")]
    [InlineData("áf", "áf")]
    [InlineData("As", "As")]
    [InlineData("Aa", "Aa")]
    [InlineData("bs", "bs")]
    public void Telex_pairs_become_letters(string typed, string text) => Assert.Equal(text, TelexConverter.convert(typed));

    [Fact]
    public void The_clock_follows_the_systems_clock_forward_but_never_back()
    {
        using var host = new TestHost();
        var system = new CorrectedClock();
        // Must come after the host, whose constructor sets a clock of its own.
        SystemUtils.useTime(system);
        long before = SystemUtils.currentTimeMillis();
        Assert.Equal(system.GetUtcNow().ToUnixTimeMilliseconds(), before);
        system.correction = TimeSpan.FromHours(-1);
        // An hour back is ignored and the last time is held.
        Assert.Equal(before, SystemUtils.currentTimeMillis());
        system.correction = TimeSpan.FromHours(1);
        // The correction replaces the earlier one, so the clock is one hour ahead of the start,
        // not two.
        Assert.Equal(before + 3_600_000, SystemUtils.currentTimeMillis());
    }

    /// <summary>A computer whose clock is put right while its timer stands.</summary>
    private sealed class CorrectedClock : TimeProvider
    {
        public TimeSpan correction;

        /// <summary>
        /// The timer never moves, so any change in the client's time must come from GetUtcNow.
        /// </summary>
        public override long GetTimestamp() => 0;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(56) + correction;
    }

    [Fact]
    public void The_same_failure_is_logged_once()
    {
        using var host = new TestHost();
        // Each round makes a new exception, so it is the text that counts as the same, not the
        // object.
        for (int i = 0; i < 3; i++) DebugLog.failure("Test = ", new InvalidOperationException("broken"));
        DebugLog.failure("Test = ", new InvalidOperationException("other"));
        Assert.Equal(["Error: Test = InvalidOperationException: broken", "Error: Test = InvalidOperationException: other"], host.log);
    }
}
