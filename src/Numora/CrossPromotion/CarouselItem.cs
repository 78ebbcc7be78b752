using Engine.Drawing;
using Tolvane.CrossPromotion.Data;

namespace Numora.CrossPromotion;

/// <summary>One picture of the carousel.</summary>
internal sealed record CarouselItem(string GameId, GameDetail Game, Sprite Picture, Sprite? Icon);
