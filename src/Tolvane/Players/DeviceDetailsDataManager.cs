/*
 * Keeps DeviceDetailsData in deviceDetails.txt; DeviceDetails loads it before reading any code.
 */
using Tolvane.Data;

namespace Tolvane.Players;

internal sealed class DeviceDetailsDataManager() : FileHandler<DeviceDetailsData>("deviceDetails.txt");
