namespace Vorlan;

// How head, legs and body make a figure in each of the 33 poses.
public partial class Char
{
    // Poses that the movement asks for; others are named by the skills' animations.
    private const int frameRun = 2;
    private const int frameRise = 7;
    private const int frameFly = 8;
    private const int frameKick = 9;
    private const int frameFall = 12;
    private const int frameHold = 16;
    private const int frameCharge = 17;
    private const int frameHurt = 23;
    private const int frameLeap = 25;
    private const int frameHoldInAir = 31;
    private const int frameFullCharge = 32;

    // Entries of a row of FRAME_TABLE.
    public const int PART_HEAD = 0;
    public const int PART_LEG = 1;
    public const int PART_BODY = 2;

    /// <summary>
    /// By pose, then by part: the part's picture, its distance from the feet towards the facing side, and its height above them.
    /// </summary>
    public static readonly int[][][] FRAME_TABLE =
    [
        // head, leg, body
        [[0, -13, 34], [1, -8, 10], [1, -9, 16]], // 0
        [[0, -13, 35], [1, -8, 10], [1, -9, 17]], // 1
        [[1, -10, 33], [2, -10, 11], [2, -8, 16]], // 2
        [[1, -10, 32], [3, -12, 10], [3, -11, 15]], // 3
        [[1, -10, 34], [4, -8, 11], [4, -7, 17]], // 4
        [[1, -10, 34], [5, -12, 11], [5, -9, 17]], // 5
        [[1, -10, 33], [6, -10, 10], [6, -8, 16]], // 6
        [[0, -9, 36], [7, -5, 17], [7, -11, 25]], // 7
        [[0, -7, 35], [0, -18, 22], [7, -10, 25]], // 8
        [[1, -11, 35], [10, -3, 25], [12, -10, 26]], // 9
        [[1, -11, 37], [11, -3, 25], [12, -11, 27]], // 10
        [[0, -14, 34], [12, -8, 21], [9, -7, 31]], // 11
        [[0, -12, 35], [8, -5, 14], [8, -15, 29]], // 12
        [[1, -9, 34], [9, -12, 9], [10, -7, 19]], // 13
        [[1, -13, 34], [9, -12, 9], [11, -10, 19]], // 14
        [[1, -8, 32], [9, -12, 9], [2, -6, 15]], // 15
        [[1, -8, 32], [9, -12, 9], [13, -12, 16]], // 16
        [[0, -10, 31], [9, -12, 9], [7, -13, 20]], // 17
        [[0, -11, 32], [9, -12, 9], [8, -15, 26]], // 18
        [[0, -9, 33], [9, -12, 9], [14, -8, 18]], // 19
        [[0, -11, 33], [9, -12, 9], [15, -6, 19]], // 20
        [[0, -16, 31], [9, -12, 9], [9, -8, 28]], // 21
        [[0, -14, 34], [1, -8, 10], [8, -16, 28]], // 22
        [[0, -8, 36], [7, -5, 17], [0, -5, 25]], // 23
        [[0, -9, 31], [9, -12, 9], [0, -6, 20]], // 24
        [[2, -9, 36], [13, -5, 17], [16, -11, 25]], // 25
        [[1, -9, 34], [8, -5, 13], [10, -7, 19]], // 26
        [[1, -13, 34], [8, -5, 13], [11, -10, 19]], // 27
        [[1, -8, 32], [8, -5, 13], [2, -6, 15]], // 28
        [[1, -8, 32], [8, -5, 13], [13, -12, 16]], // 29
        [[0, -9, 33], [8, -5, 13], [14, -8, 18]], // 30
        [[0, -11, 33], [8, -5, 13], [15, -6, 19]], // 31
        [[0, -16, 32], [8, -5, 13], [9, -8, 29]], // 32
    ];

    /// <summary>Place of a hat in each pose: towards the facing side and down from the body. Pose 32 shows no hat.</summary>
    public static readonly int[][] HAT_OFFSETS =
    [
        [5, -7], [5, -7], [5, -8], [5, -7], [5, -6], [5, -8], [5, -7], [9, 0],
        [11, 1], [4, 0], [4, -1], [4, 8], [6, 5], [6, -6], [2, -5], [7, -8],
        [7, -6], [8, 0], [7, 5], [9, -7], [7, -3], [2, 8], [4, 5], [10, -5],
        [9, -5], [9, -5], [6, -6], [2, -5], [7, -8], [7, -6], [9, -7], [7, -3],
    ];

    /// <summary>Poses in which the head leans forward, so that hats have a picture of their own.</summary>
    private static bool isLeaningFrame(int frame) => frame is >= 2 and <= 6 or 9 or 10 or >= 13 and <= 16 or >= 26 and <= 29;
}
