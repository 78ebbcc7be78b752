/*
 * Makes the instruction card and changes its content. Make builds text and step marks once and
 * keeps them in the component; Show then swaps the instruction, moves the marks and animates the
 * card to the height the text needs.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Localisation;

namespace Numora.Tutorial;

/// <summary>The card that says what to do, with a mark for each step. It grows for a second line.</summary>
internal sealed class FtueSpeech : Component
{
    private const float Height = 190;
    private const float LineHeight = 66;
    private const float Lettersize = 56;
    private const float TextWidth = Cards.Width - 120;
    private const float TextMiddle = 68;
    private const float MarksUp = 45;
    private const float FadeSeconds = 0.25f;

    private VelkoText _text = null!;
    private StepMarks _marks = null!;

    public static FtueSpeech Make(Node parent, float y, int steps)
    {
        var card = Cards.Speech(parent, y, Height);
        var text = Texts.Centred(card, "", Lettering.Text(Lettersize), 0, 0, TextWidth, lines: 2);
        // The inset of 190 - 136 = 54 keeps the text clear of the marks and, at the base height,
        // centred 68 below the top. It stays fixed when the card grows, so the text gains the
        // extra height.
        text.Node.Rect.Fill(left: 60, top: 0, right: 60, bottom: Height - 2 * TextMiddle);
        var marks = StepMarks.Make(card, steps, 0);
        marks.Node.Rect.Bottom(0, MarksUp, 0, marks.Size);
        return card.Add<FtueSpeech>(speech => (speech._text, speech._marks) = (text, marks));
    }

    public void Show(string instruction, int step)
    {
        _text.SetText(instruction);
        _marks.Show(step);
        // Measured after SetText, since the width must be that of the new text. A second line
        // raises the height from 190 to 256.
        var lines = _text.PreferredSize().X > TextWidth ? 2 : 1;
        var motion = Theme.Style.Motion;
        Tween.Size(Node.Rect, new Vector2(Cards.Width, Height + (lines - 1) * LineHeight), motion.TileReflow, motion.Ease.Out);
        _text.Alpha = 0;
        Tween.Alpha(_text, 1, FadeSeconds);
    }
}
