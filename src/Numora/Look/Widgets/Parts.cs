using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>The parts of the look by name, in the colours and shapes of the style sheet.</summary>
internal static class Parts
{
    private const float CardFoot = 14;
    private const float StoreFoot = 12;
    private const float StoreRadius = 52;
    private const float RowEdge = 4;
    private const float BadgeRing = 5;
    private const float DayRadius = 34;
    private const float DayFoot = 8;

    private static StyleSheet Style => Theme.Style;

    private static Colours Colour => Style.Colour;

    private static SKColor LilacLine => new(0xCF, 0xC2, 0xDC);

    private static Tone Porcelain => new(Colour.Porcelain, Colour.Cream);

    private static Tone Plum => new(Colour.PlumLight, Colour.Plum);

    public static RaisedPart Card(float? radius = null) => new(Porcelain, Colour.BiscuitDeep, CardFoot, radius ?? Style.Radius.Popup)
    {
        Shadow = Cast(Style.Shadow.Popup),
        Light = new Light(SKColors.White, 6, 4.5f, AllRound: true),
    };

    /// <summary>Something on offer, on a landscape.</summary>
    public static RaisedPart StoreCard => new(Porcelain, Colour.BiscuitDeep, StoreFoot, StoreRadius)
    {
        Shadow = Cast(Style.Shadow.Button),
        Light = new Light(SKColors.White, 5, 4, AllRound: true),
    };

    /// <summary>The frame of the one offer that is worth a look.</summary>
    public static RaisedPart OfferFrame => StoreCard with
    {
        Face = new Tone(new(0xFF, 0xF5, 0xDB), new(0xFF, 0xD9, 0x8A)),
        Foot = Colour.HoneyDeep,
        Light = null,
    };

    /// <summary>An amount of something, on a card.</summary>
    public static FlatPart ItemCell => Row with { Radius = Style.Radius.Card };

    /// <summary>What the player should know before he agrees.</summary>
    public static FlatPart Note => new(Style.Tint.PlumOnLight, Style.Radius.Row);

    /// <summary>The colour of a card's face.</summary>
    /// <param name="share">0 at the upper edge, 1 at the lower.</param>
    public static SKColor CardAt(float share) => Porcelain.At(share);

    /// <summary>The dark plate on a card's upper edge that carries its title.</summary>
    public static RaisedPart Plaque => new(Plum, Colour.PlumDeep, 10, 46) { Shadow = Cast(Style.Shadow.Small) };

    public static RaisedPart PlumCard => new(Plum, Colour.PlumDeep, CardFoot, Style.Radius.Popup) { Shadow = Cast(Style.Shadow.Popup) };

    public static RaisedPart EventFace => new(Porcelain, Colour.BiscuitDeep, 9, 50)
    {
        Shadow = Cast(Style.Shadow.Small),
        Light = new Light(SKColors.White, 6, 4.5f, AllRound: true),
    };

    public static RaisedPart TabPlate => new(Plum, Colour.PlumDeep, 12, Style.Radius.Tab) { Shadow = Cast(Style.Shadow.Small) };

    public static FooterPart Footer => new(Porcelain, Colour.PlumDeep);

    /// <summary>A sheet that rises from the lower edge.</summary>
    public static FooterPart Sheet => new(Porcelain, Colour.PlumDeep, 84);

    /// <summary>One line of words across the whole lower edge.</summary>
    public static FooterPart Strip => new(Porcelain, Colour.PlumDeep, 0);

    /// <summary>A shelf for trophies.</summary>
    public static RaisedPart Plank => new(new Tone(new(0xE2, 0xA8, 0x78), new(0xCB, 0x8B, 0x58)), new(0xA0, 0x68, 0x42), 9, 13)
    {
        Shadow = Cast(Style.Shadow.Pressed),
    };

    /// <summary>A white box with facts on a card.</summary>
    public static RaisedPart FactBox => new(SKColors.White, Colour.BiscuitDeep, 10, Style.Radius.Card);

    public static FlatPart Pill => new(Colour.Plum)
    {
        Shadow = Cast(Style.Shadow.Small),
        Border = new Border(Colour.PlumLight, 4),
    };

    /// <summary>Carries words and signs on a landscape.</summary>
    public static FlatPart Chip => new(((Tone)Colour.PlumDeep).WithAlpha(Style.Scene.ChipOpacity));

    /// <summary>A dark panel with words and buttons, straight on a landscape.</summary>
    public static FlatPart Notice => new(((Tone)Colour.PlumDeep).WithAlpha(0.8f), Style.Radius.Popup) { Border = new Border(Colour.PlumLight, 6) };

    public static FlatPart Toaster => new(((Tone)Colour.PlumDeep).WithAlpha(0.94f)) { Shadow = Cast(Style.Shadow.Small) };

    public static FlatPart TapLine => new(((Tone)Colour.PlumDeep).WithAlpha(0.8f));

    public static FlatPart Glass => new(((Tone)Colour.PlumDeep).WithAlpha(0.5f));

    public static FlatPart Row => new(((Tone)SKColors.White).WithAlpha(0.75f), Style.Radius.Row)
    {
        Border = new Border(Colour.Biscuit, RowEdge),
    };

    /// <summary>The player's own row, or one that is done.</summary>
    public static FlatPart DoneRow => new(Style.Tint.DoneRow, Style.Radius.Row)
    {
        Border = new Border(Style.Cell.States[CellLook.Correct].Border!.Value, RowEdge),
    };

    /// <summary>A small plate with a porcelain ring: counts, prices, times.</summary>
    public static FlatPart Badge(SKColor colour) => new(colour)
    {
        Border = new Border(Colour.Porcelain, BadgeRing),
        BorderOutside = true,
    };

    /// <summary>The quiet square behind an icon on a card.</summary>
    public static FlatPart IconPlate => new(Style.Tint.PlumOnLight, 30);

    public static FlatPart BarTrack(bool onLight) => onLight
        ? new(Style.Tint.TrackOnLight)
        : new(Colour.Plum) { Shadow = Cast(Style.Shadow.Small) };

    /// <summary>A bar's track on a button that looks disabled.</summary>
    public static FlatPart DisabledTrack => new(Style.Button.Disabled.Foot);

    /// <summary>What the tabs of a light card lie on.</summary>
    public static FlatPart TabTrack => new(Style.Tint.PlumOnLight, Style.Radius.Card) { Border = new Border(LilacLine, RowEdge) };

    /// <summary>One of a row of dots.</summary>
    public static FlatPart Dot(bool isLit) => new(isLit ? Colour.Jade : LilacLine);

    /// <summary>Carries the flame to which a streak leads.</summary>
    public static RaisedPart FlameDisc => new(Porcelain, Colour.BiscuitDeep, 6, 66);

    /// <summary>The tray that holds the player's tiles.</summary>
    public static RaisedPart Rack => new(Colour.Plum, Colour.PlumDeep, 10, Style.Radius.Tray)
    {
        Shadow = Cast(Style.Shadow.Board),
        Border = new Border(Colour.PlumLight, 2.5f),
    };

    public static FlatPart Socket(float tile) =>
        new(Style.Cell.States[CellLook.Empty].Face!.Value.WithAlpha(0.55f), Style.Tile.Radius * tile);

    public static RaisedPart Tile(float size, bool lifted = false)
    {
        var colours = Style.Cell.States[CellLook.Filled];
        var face = size * Style.Tile.Face;
        return new RaisedPart(colours.Face!.Value, colours.Foot!.Value, face * Style.Tile.Foot, Style.Tile.Radius * size)
        {
            Shadow = Cast(lifted ? Style.Shadow.Lifted : Style.Shadow.Tile),
            Ring = lifted ? new Border(Colour.Honey, 7) : null,
        };
    }

    public static BubblePart Bubble => new(Colour.LilacLight);

    public static Part Day(DayLook look) => look switch
    {
        DayLook.Future => new FlatPart(Style.Tint.FutureDay, DayRadius),
        DayLook.Selected => new RaisedPart(Plum, Colour.HoneyDeep, DayFoot, DayRadius)
        {
            Border = new Border(Colour.Honey, 8),
            Glow = new Glow(Colour.Honey, 9, 0.45f),
        },
        DayLook.Done => new RaisedPart(new Tone(new(0xFF, 0xF2, 0xC6), new(0xFF, 0xDE, 0x8C)), new(0xE0, 0xA2, 0x3A), DayFoot, DayRadius),
        _ => new RaisedPart(SKColors.White, Colour.BiscuitDeep, DayFoot, DayRadius),
    };

    public static CellPart Cell(CellLook look, bool round = false) => new(Style.Cell, look, round);

    /// <summary>Joins the tiles of a correct equation, below them.</summary>
    public static FlatPart Link => new(Colour.Jade, 0);

    /// <summary>The ring around a selected cell that holds a tile.</summary>
    public static CellRingPart CellRing => new(Style.Cell, Style.Cell.States[CellLook.Selected].Border!.Value);

    /// <summary>An empty cell that the pick hint can fill.</summary>
    public static CellRingPart PickCell => new(Style.Cell, new(0xD6, 0xF3, 0xFF))
    {
        Face = new Tone(new(0x3D, 0x9B, 0xD0), new(0x22, 0x6A, 0x9B)),
        Glow = new(0x6F, 0xD0, 0xF5),
    };

    /// <summary>The cell that a bubble belongs to.</summary>
    public static CellRingPart BubbleCell => new(Style.Cell, new(0xDC, 0xD0, 0xFF)) { Glow = Colour.Lilac };

    public static BedPart Bed(IReadOnlyList<SKRect> strips, float cell) =>
        new(Style.Cell, Colour, Cast(Style.Shadow.Board), strips, cell);

    public static DialPart Dial => new(Colour, Cast(Style.Shadow.Board));

    public static SwitchPart Switch(bool on) => new(Colour, on);

    public static Cast Cast(Shadow shadow) => new(shadow, Colour.PlumDeep);
}
