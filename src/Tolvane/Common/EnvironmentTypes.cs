/*
 * Two environments with fixed numbers, so reordering the members changes neither value.
 */
namespace Tolvane.Common;

public enum EnvironmentTypes
{
    Staging = 0,
    Production = 1,
}
