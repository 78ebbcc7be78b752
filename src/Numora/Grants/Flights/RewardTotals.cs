/*
 * Builds the pill for one reward's total, with its picture on the left and its number on the
 * right, and hands both to a RewardItem. The pop plays on the pill and the arrival on the node
 * around it, so the two scales do not overwrite each other.
 */
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.Grants.Flights;

/// <summary>The pill on which the total of one reward counts up.</summary>
internal static class RewardTotals
{
    private const float Width = 208;
    private const float Height = 104;
    private const float Ring = 6;
    private const float PictureSize = 90;
    private const float PopSeconds = 0.15f;
    private const float PopScale = 1.15f;
    private const float ComeSeconds = 0.3f;

    /// <summary>
    /// Rises to full at 0.4 and returns to zero, so the pop peaks at 1.15 after 0.06 seconds and
    /// ends at normal size.
    /// </summary>
    private static readonly Curve ThereAndBack = new(new CurveKey(0, 0), new CurveKey(0.4f, 1), new CurveKey(1, 0));

    public static RewardItem Make(Node parent, string art)
    {
        var colour = Theme.Style.Colour;
        var node = new Node("Total", parent);
        node.Rect.Centre(0, 0, Width, Height);
        var pill = Surfaces.On(Node.Filling("Pill", node), new FlatPart(colour.PlumDeep) { Border = new Border(colour.Porcelain, Ring) }).Node;
        // Measured from the middle: 45 + 14 - 104 = -45, so the picture covers -90 to 0 and the
        // number beside it 0 to 90.
        var picture = Surfaces.Art(pill, art, PictureSize / 2 + 14 - Width / 2, Height / 2, PictureSize);
        var count = Texts.Centred(pill, "", Lettering.Count(58), 45, Height / 2, 90).Raw();
        return node.Add(new RewardItem
        {
            Text = count,
            Landing = picture.Node,
            Player = pill.Add<FeedbackPlayer>()
                .With(new ScaleStep { RemapZero = 1, RemapOne = PopScale, Course = ThereAndBack, Duration = PopSeconds }),
            ObjectFeedbackPlayer = node.Add<FeedbackPlayer>().With(new ScaleStep { Course = GrantLayout.Spring, Duration = ComeSeconds }),
        });
    }
}
