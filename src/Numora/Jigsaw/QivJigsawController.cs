using Tolvane.Core;

namespace Numora.Jigsaw;

/// <summary>Pictures that are won piece by piece. None for now.</summary>
internal sealed class QivJigsawController : BaseManager, IFeatureToCome;
