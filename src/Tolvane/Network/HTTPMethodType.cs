/*
 * Verbs that WebRequestUtils.GetHttpMethodAsString turns into text; it throws for a value without
 * a case.
 */
namespace Tolvane.Network;

public enum HTTPMethodType
{
    GET = 0,
    PUT = 1,
    POST = 2,
}
