/*
 * Names kinds of device; DeviceDetails answers only phone or tablet and tracks the name as spelt
 * here.
 */
namespace Tolvane.Players;

public enum DeviceTypeEnum
{
    iphone = 0,
    ipad = 1,
    phone = 2,
    tablet = 3,
    mac = 4,
    windows = 5,
    unknown = 6,
}
