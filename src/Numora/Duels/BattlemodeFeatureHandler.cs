/*
 * Binds BattleModeScreen to the shared tab handling under "DUELS".
 */
using Numora.Footer;

namespace Numora.Duels;

internal sealed class BattlemodeFeatureHandler() : TabHandler<BattleModeScreen>("DUELS");
