/*
 * Carries what a carousel card shows of one game; the picture is required, the icon may be
 * missing.
 */
using Engine.Drawing;
using Tolvane.CrossPromotion.Data;

namespace Numora.CrossPromotion;

internal sealed record CarouselItem(string GameId, GameDetail Game, Sprite Picture, Sprite? Icon);
