using Numora.Grants;

namespace Numora.Duels.Tickets;

/// <summary>Shows tickets that were granted.</summary>
internal sealed class TicketsGrantPopup : GenericGrantPopupWithCurrencyRefresh;
