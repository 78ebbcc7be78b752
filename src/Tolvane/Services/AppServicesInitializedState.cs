/*
 * Shared scale on which each started service records how far it got.
 */
namespace Tolvane.Services;

public enum AppServicesInitializedState
{
    NotInitialized = 0,
    Initialized = 1,
    FailedToInitialize = 2,
}
