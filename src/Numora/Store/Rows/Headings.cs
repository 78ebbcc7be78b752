/*
 * Makes the headings over the sections of the store, plain or with the time left at the right.
 * Both templates share Build and return a bare StoreConfigBehaviour, since a heading sells
 * nothing. The time is kept by HeadingCountdown, which runs while it is enabled, writes into the
 * chip's text, and at the end has the offers changed and starts again.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Features;
using Tolvane.Localisation;
using Tolvane.Store;
using Tolvane.Timing;

namespace Numora.Store.Rows;

internal static class Headings
{
    private const float Height = 106;
    private const float Middle = 60;
    private const float Inset = 14;
    private const float TextWidth = 700;
    private const float WideMiddle = 38;
    private const float WideChip = 62;

    /// <summary>The time stands beside it on a narrow section.</summary>
    private const float WideTextWidth = 430;

    public static ITemplate Plain(string text) => new Template<StoreConfigBehaviour>(() => Build(text).Add<StoreConfigBehaviour>());

    /// <param name="getSeconds">How long the offers below it stand.</param>
    /// <param name="onEnded">Changes them.</param>
    public static ITemplate WithCountdown(string text, Func<long> getSeconds, Action onEnded) => new Template<StoreConfigBehaviour>(() =>
    {
        var heading = Build(text);
        var chip = Plates.Row(heading, Parts.Chip, 0, Middle, 74, padding: 26, spacing: 14);
        // Anchor and pivot both lie at the right, so the chip's right edge stays on the heading's
        // edge and a longer time makes it grow to the left.
        chip.Rect.AnchorMin = chip.Rect.AnchorMax = new(1, 1);
        chip.Rect.Pivot = new(1, 0.5f);
        chip.Rect.AnchoredPosition = new(0, -Middle);
        // Changes the height and the place but keeps the width, which belongs to the row's
        // content.
        chip.Rect.Wide((rect, _) => (rect.SizeDelta, rect.AnchoredPosition) = (rect.SizeDelta with { Y = WideChip }, new(0, -WideMiddle)));
        Plates.Keep(Surfaces.Art(chip, "clock", 0, 37, 40, Theme.Style.Colour.Porcelain).Node, 40);
        var left = Texts.Centred(chip, "", Lettering.Count(36), 0, 37, 0).Raw();
        // OnEnabled uses the text and both delegates, so they are set while the component is made,
        // before it is added.
        heading.Add(new HeadingCountdown { Text = left, GetSeconds = getSeconds, OnEnded = onEnded });
        return heading.Add<StoreConfigBehaviour>();
    });

    private static Node Build(string text)
    {
        var heading = StoreCards.Make(text, Theme.Style.Canvas.ContentWidth, Height);
        // In a wide window the text box narrows from 700 to 430. Its centre is then 14 + 215 =
        // 229, which leaves the left edge at the inset.
        Texts.FromLeft(heading, text, Lettering.Scene(50), Inset, Middle, TextWidth)
            .Wide((rect, _) => rect.Place(new(0, 1), new(Inset + WideTextWidth / 2, -WideMiddle), new(WideTextWidth, rect.SizeDelta.Y)));
        return heading;
    }
}

internal sealed class HeadingCountdown : Component
{
    private readonly ButtonCountdown _countdown = new();

    public required VelkoText Text { get; init; }

    public required Func<long> GetSeconds { get; init; }

    public required Action OnEnded { get; init; }

    /// <summary>
    /// Asks for the seconds anew whenever it is enabled, so a heading that was hidden for a while
    /// does not go on from an old number.
    /// </summary>
    protected override void OnEnabled() => _countdown.Start(GetSeconds(), Show, End);

    protected override void OnDisabled() => _countdown.Stop();

    private void Show(long seconds) => Text.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.HM);

    private void End()
    {
        // The offers change first and the seconds are read after that, so the new countdown
        // belongs to the new offers.
        OnEnded();
        _countdown.Start(GetSeconds(), Show, End);
    }
}
