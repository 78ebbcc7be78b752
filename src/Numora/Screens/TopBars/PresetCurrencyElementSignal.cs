using Tolvane.Items;

namespace Numora.Screens.TopBars;

/// <summary>The counters of a currency show this much more than they do; less, when coins are about to fly in.</summary>
internal sealed record PresetCurrencyElementSignal(InventoryItemEnum CurrencyEnum, int StepValue);
