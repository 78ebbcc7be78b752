namespace Numora.Jigsaw;

/// <summary>Knows whether the player has been shown how pieces become a picture.</summary>
internal interface IJigsawTutorial
{
    bool CanShowJigsawFtue();
}
