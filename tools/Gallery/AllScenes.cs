using Gallery.Scenes;

namespace Gallery;

internal static class AllScenes
{
    /// <summary>In the order in which the window turns the pages.</summary>
    public static IReadOnlyList<GalleryScene> List { get; } =
    [
        .. SurfaceScenes.List,
        .. ButtonScenes.List,
        .. LookScenes.List,
        .. MenuScenes.List,
        .. QuestScenes.List,
        .. BreakScenes.List,
        .. TextScenes.List,
        .. ImageScenes.List,
        .. EffectScenes.List,
        .. WidgetScenes.List,
        .. LayoutScenes.List,
        .. MotionScenes.List,
        .. TransitionScenes.List,
        .. BoardScenes.List,
        .. ProfileScenes.List,
        .. StartScenes.List,
        .. TutorialScenes.List,
        .. ShelfScenes.List,
        .. PrototypeScenes.List,
    ];

    /// <summary>Those of the list, or a level such as "relax-147".</summary>
    public static IEnumerable<GalleryScene> Named(string name) =>
        BoardScenes.Find(name) is { } level ? [level] : List.Where(scene => scene.Name == name);
}
