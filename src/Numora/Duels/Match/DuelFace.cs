using Engine.Drawing;
using Engine.Scene;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.Duels.Match;

/// <summary>One of the two before a duel: badge, flag and name.</summary>
internal sealed class DuelFace : Component
{
    private const float Beside = 240;
    private const float BadgeSize = 480;
    private const float FlagWidth = 440;
    private const float NameDrop = 340;
    private const float NameWidth = 1000;

    /// <summary>In a wide window all stand below one another.</summary>
    private const float WideBadge = 370;
    private const float WideBadgeAlone = 690;
    private const float WideFlag = 790;
    private const float WideName = 1058;

    /// <summary>Between the window's edge and the border, as a share of the frame.</summary>
    private const float WideNameWidth = 0.43f;

    /// <summary>From the middle, as a share of the frame.</summary>
    public const float WideAside = 0.275f;

    public required Image Badge { get; init; }

    public required FlagFrame Flag { get; init; }

    public required VelkoText Name { get; init; }

    public required CanvasGroup Group { get; init; }

    /// <param name="side">Of the badge: -1 for the left.</param>
    /// <param name="y">Of badge and flag.</param>
    public static DuelFace Make(Node content, int side, float y)
    {
        var node = new Node("Face", content);
        node.Rect.Top(0, y, 2 * BadgeSize, BadgeSize)
            .Wide((rect, frame) => rect.Below(side * WideAside * frame, WideRoom.Middle, 2 * BadgeSize, 2 * WideRoom.Middle));
        var name = Plates.Make(node, Parts.Plaque, "", Lettering.Display(62, Theme.Style.Colour.Porcelain), 0, BadgeSize / 2 + NameDrop, 114, padding: 56, maxWidth: NameWidth).Raw();
        name.Node.Rect.Fill(left: 56, right: 56, bottom: 10);
        var plate = name.Node.Parent!;
        plate.Rect.Wide((rect, _) => rect.Top(0, WideName));
        plate.Add(new ShapeFollower { Follow = stage => plate.Get<HugText>()!.Limit(stage.IsWide ? WideNameWidth * stage.Frame : NameWidth) });
        var badge = Surfaces.Art(node, "duel-badge-0", side * Beside, BadgeSize / 2, BadgeSize).Wide(0, WideBadge);
        var flag = FlagFrame.Make(node, -side * Beside, BadgeSize / 2, FlagWidth).Wide(0, WideFlag);
        flag.Missed += () => badge.Node.Rect.Top(0, BadgeSize / 2, BadgeSize, BadgeSize).Wide(0, WideBadgeAlone);
        return node.Add(new DuelFace
        {
            Badge = badge,
            Flag = flag,
            Name = name,
            Group = node.Add<CanvasGroup>(),
        });
    }

    public void Show(string name, BattleModeLeague league)
    {
        Name.Text = name;
        Badge.Sprite = DependencyProvider.Get<BattleModeFeature>().GetSpriteForLeague(league);
    }
}
