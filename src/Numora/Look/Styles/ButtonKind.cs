namespace Numora.Look.Styles;

/// <summary>Jade is the one main action of a screen, honey the second way to play, porcelain all beside it.</summary>
internal enum ButtonKind { Jade, Honey, Porcelain, Lilac, Sky, Coral }
