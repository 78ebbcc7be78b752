/*
 * Lays the icons of the given games side by side in a scrolling row. Initialize stores the count,
 * widens the row and then creates one holder per id, while a later change of size refits the row
 * from the stored count.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Widgets;
using Tolvane.CrossPromotion;

namespace Numora.CrossPromotion;

/// <summary>A row of all games on the wall.</summary>
internal sealed class GameIconHolder : Component
{
    public const float Step = 351;

    private int _count;

    public required ScrollView GameIconRow { get; init; }

    public required Template<AdwallGameHolder> AdwallGameHolder { get; init; }

    public void Initialize(IReadOnlyList<string> gameIds, AdwallManager adwallManager, Action<string, string> openGame)
    {
        var row = GameIconRow.Content;
        _count = gameIds.Count;
        FitRow();
        for (var i = 0; i < gameIds.Count; i++)
        {
            var holder = AdwallGameHolder.Create(row);
            // Centres the run on the row's middle and keeps the template's own offset: three games
            // stand at -351, 0 and 351, two at -175.5 and 175.5.
            holder.Node.Rect.AnchoredPosition += new Vector2((i - (gameIds.Count - 1) / 2f) * Step, 0);
            holder.Initialize(gameIds[i], adwallManager, openGame);
        }
    }

    public void ScrollToLeft() => GameIconRow.Position = new(0, GameIconRow.Position.Y);

    protected override void OnRectChanged() => FitRow();

    private void FitRow()
    {
        var row = GameIconRow.Content.Rect;
        row.SizeDelta = row.SizeDelta with { X = Math.Max(Node.Rect.Width, _count * Step) };
    }
}
