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

    public required Image Badge { get; init; }

    public required FlagFrame Flag { get; init; }

    public required VelkoText Name { get; init; }

    public required CanvasGroup Group { get; init; }

    /// <param name="side">Of the badge: -1 for the left.</param>
    /// <param name="y">Of badge and flag.</param>
    public static DuelFace Make(Node content, int side, float y)
    {
        var node = new Node("Face", content);
        node.Rect.Top(0, y, 2 * BadgeSize, BadgeSize);
        var name = Plates.Make(node, Parts.Plaque, "", Lettering.Display(62, Theme.Style.Colour.Porcelain), 0, BadgeSize / 2 + NameDrop, 114, padding: 56, maxWidth: 1000).Raw();
        name.Node.Rect.Fill(left: 56, right: 56, bottom: 10);
        return node.Add(new DuelFace
        {
            Badge = Surfaces.Art(node, "duel-badge-0", side * Beside, BadgeSize / 2, BadgeSize),
            Flag = FlagFrame.Make(node, -side * Beside, BadgeSize / 2, FlagWidth),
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
