/*
 * Draws a row of numbered lozenges, one for each day, with a flame on a disc at the right end.
 * Make puts up only the node, the disc and the flame; the lozenges come with Show, which has to
 * run before FillNext or FillAtOnce find anything to fill. Both take the index of a day from 0 and
 * end in Lozenge.Fill, the first through a tween, the second in one step.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Quests;

/// <summary>A lozenge for each day, and at their end the flame to which they lead.</summary>
internal sealed class StreakBar : Component
{
    private const float Height = 52;
    private const float Gap = 12;
    private const float Disc = 132;
    private const float Flame = 104;
    private const float FillSeconds = 0.5f;

    private static readonly Tone Done = new(new SKColor(0xFF, 0xC4, 0x6A), new SKColor(0xE8, 0x62, 0x3E));

    private readonly List<Lozenge> _days = [];
    private readonly Image _flame;
    private readonly float _width;

    private StreakBar(Node node, float width)
    {
        _width = width;
        var disc = Surfaces.Part(node, Parts.FlameDisc, width / 2 - Disc / 2, Disc / 2, Disc, Disc).Node;
        _flame = Surfaces.Art(disc, "streak-1", 0, Disc / 2 - 4, Flame);
    }

    /// <param name="y">The middle.</param>
    public static StreakBar Make(Node parent, float y, float width)
    {
        var node = new Node("StreakBar", parent);
        node.Rect.Top(0, y, width, Disc);
        return node.Add(new StreakBar(node, width));
    }

    /// <param name="done">Days that are full.</param>
    /// <param name="days">All days of the bar.</param>
    /// <param name="goal">The streak whose flame stands at the end.</param>
    public void Show(int done, int days, int goal)
    {
        _days.ForEach(day => day.Node.Destroy());
        _days.Clear();
        // With a bar of 600 and 3 days, room is 600 - 132 - 6 = 462 and each lozenge is (462 - 24)
        // / 3 = 146 wide. The row runs from -300 to 162, half a gap before the disc, which begins
        // at 168.
        var room = _width - Disc - Gap / 2;
        var width = (room - (days - 1) * Gap) / days;
        for (var i = 0; i < days; i++)
        {
            _days.Add(new Lozenge(Node, -_width / 2 + width / 2 + i * (width + Gap), width, i + 1));
            _days[i].Fill(i < done ? 1 : 0);
        }

        _flame.Sprite = StreakTiers.Flame(goal);
    }

    /// <summary>Another day fills.</summary>
    public void FillNext(int day)
    {
        // The count of full days is also the index of the next one. When all are full it lies past
        // the end, and nothing happens.
        if (day < _days.Count)
            Tween.Run(this, FillSeconds, _days[day].Fill, Ease.Linear);
    }

    public void FillAtOnce(int day)
    {
        // A tween that is still running would write its smaller share over the full one.
        Tween.StopAll(this);
        if (day < _days.Count)
            _days[day].Fill(1);
    }

    private sealed class Lozenge
    {
        private readonly Slider _bar;
        private readonly Node _number;
        private readonly Node _tick;

        public Lozenge(Node parent, float x, float width, int day)
        {
            _bar = Bars.Make(parent, Done, x, Disc / 2, width, Height, onLight: true);
            var number = Texts.Centred(_bar.Node, "", Lettering.Count(32, Theme.Style.Colour.InkSoft), 0, Height / 2, width).Raw();
            number.Text = $"{day}";
            _number = number.Node;
            _tick = Surfaces.Art(_bar.Node, "tick", 0, Height / 2, 34, new SKColor(0x5A, 0x1E, 0x10)).Node;
        }

        public Node Node => _bar.Node;

        /// <summary>
        /// The number goes at 0.5 and the tick comes only at 1, so in between the lozenge shows
        /// neither.
        /// </summary>
        public void Fill(float share)
        {
            _bar.Value = share;
            _number.SetActive(share < 0.5f);
            _tick.SetActive(share >= 1);
        }
    }
}
