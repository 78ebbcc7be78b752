/*
 * Gives granted tickets their own popup type, to which a layout is bound.
 */
using Numora.Grants;

namespace Numora.Duels.Tickets;

internal sealed class TicketsGrantPopup : GenericGrantPopupWithCurrencyRefresh;
