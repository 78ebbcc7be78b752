using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Numora.Look;

namespace Numora.Daily.Calendar;

/// <summary>
/// The trophy of the month on show. Once won it stands beside the name of the month; in a wide window it has a shelf, on which
/// it is faint until then.
/// </summary>
internal sealed class MonthTrophy : Component
{
    private const float NotYet = 0.3f;

    private bool _isWon;

    public required Node BesideName { get; init; }

    public required Node Shelf { get; init; }

    public required Image OnShelf { get; init; }

    /// <param name="month">From 1.</param>
    public void Show(int month, bool isWon)
    {
        _isWon = isWon;
        OnShelf.Sprite = Theme.Art($"trophy-{month:00}");
        OnShelf.Alpha = isWon ? 1 : NotYet;
        Follow(GameHost.Require().Stage);
    }

    public void Follow(Stage stage)
    {
        BesideName.SetActive(_isWon && !stage.IsWide);
        Shelf.SetActive(stage.IsWide);
    }
}
