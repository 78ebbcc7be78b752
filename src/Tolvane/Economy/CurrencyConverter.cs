using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Downloads;
using Tolvane.Network;
using Tolvane.Timing;

namespace Tolvane.Economy;

/// <summary>Turns local prices into US dollars, after a table that is fetched once a day.</summary>
internal sealed class CurrencyConverter(StoreFileHandler fileHandler, DownloadManager downloads)
{
    private CurrencyConverterJson? _table;

    public void Refresh()
    {
        Load();
        var now = CommonUtil.GetCurrentTimestamp();
        if (_table != null && SavedTime.IsRunning(fileHandler.DataModifier.CurrencyConverterLastDownloadTimestamp, CommonConstants.CURRENCY_CONVERTER_FILE_EXPIRY))
            return;

        void Take(DownloadableObject file)
        {
            fileHandler.Change(data => data.CurrencyConverterLastDownloadTimestamp = now);
            Load();
        }

        var address = ServiceSettings.Current.CurrencyRatesUrl.AbsoluteUri;
        downloads.DownloadObject(new DownloadableObject(CommonConstants.CURRENCY_CONVERTER_FILE_NAME, address, Take, null, useEtag: false), force: true);
    }

    /// <summary>Without a rate the local amount has to do.</summary>
    public double ToDollars(string currency, decimal price)
    {
        var code = currency.ToLowerInvariant();
        if (code == "usd")
            return (double)price;
        if (_table == null)
            Dudodu.LogException("Currency converter JSON is not loaded.");
        else if (_table.CurrencyConverter.TryGetValue(code, out var rate) && rate > 0)
            return (double)price / rate;
        else
            Dudodu.LogException($"Currency code {code} not found in conversion rates.");
        return (double)price;
    }

    /// <summary>A damaged table is as good as none: the shop must open without it.</summary>
    private void Load() => Guard.Run(() =>
    {
        if (downloads.GetDownloadedJson(CommonConstants.CURRENCY_CONVERTER_FILE_NAME) is { } text)
            _table = JsonConvert.DeserializeObject<CurrencyConverterJson>(text);
    });
}

/// <param name="Date">Of publication.</param>
/// <param name="CurrencyConverter">What a US dollar is worth, by the small ISO code.</param>
internal sealed record CurrencyConverterJson(
    [property: JsonProperty("date")] string Date, [property: JsonProperty("usd", Required = Required.Always)] Dictionary<string, double> CurrencyConverter);
