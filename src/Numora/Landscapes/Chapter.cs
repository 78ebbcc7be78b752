namespace Numora.Landscapes;

/// <summary>One place on the journey. The seed decides every hill, tree and cloud of its picture.</summary>
internal sealed record Chapter(string Name, Land Land, Hour Hour, Landmark Landmark, int Seed);

internal enum Land { Meadow, Pinewood, Lake, Blossom, Coast, Dunes, Peaks }

internal enum Hour { FirstLight, Morning, Noon, Golden, Sunset, Dusk, Night }

internal enum Landmark { None, Cottage, Boat, Windmill, Lighthouse, Balloon, Tent, Stones }
