/*
 * Keys of WebRequestUtils.ContentTypeHeaderMap, which holds the header text; a member without an
 * entry there makes CreateRequest throw.
 */
namespace Tolvane.Network;

public enum ContentTypeHeader
{
    WwwFormUrlencoded = 0,
    ApplicationJson = 1,
    TextPlain = 2,
}
