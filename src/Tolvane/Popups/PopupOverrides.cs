using System.Reflection;
using Tolvane.Common;
using Tolvane.Screens;

namespace Tolvane.Popups;

/// <summary>Merges remote rules into the popup table. A rule that makes no sense is reported and left out.</summary>
internal sealed class PopupOverrides(CommonPopupConfigData table, int buildVersionCode)
{
    public void Apply(PopupConfigRuntimes? runtimes)
    {
        if (runtimes is not { Variant: >= 1, Overrides: { Count: > 0 } overrides })
            return;

        foreach (var (location, rules) in overrides)
            if (FindCandidates(location) is { } candidates)
                Apply(SelectForThisBuild(rules), candidates);
    }

    /// <summary>One rule a popup: that for the latest build which is not beyond ours. Ordered by urgency.</summary>
    private IEnumerable<(string Popup, SinglePopupConfigRuntime Rule)> SelectForThisBuild(
        List<Dictionary<string, SinglePopupConfigRuntime>> rules) =>
        rules
            .SelectMany((map, priority) => map.Select(entry => (Popup: entry.Key, Rule: entry.Value, Priority: priority)))
            .Where(entry => entry.Rule.BuildGreaterThanEquals <= buildVersionCode)
            .GroupBy(entry => entry.Popup)
            .Select(same => same.MaxBy(entry => entry.Rule.BuildGreaterThanEquals))
            .OrderBy(entry => entry.Priority)
            .Select(entry => (entry.Popup, entry.Rule));

    private List<PopupEntry>? FindCandidates(string location)
    {
        try
        {
            return table.GetPopupsConfig()[PopupLocation.GetEnumValue(location)];
        }
        catch (KeyNotFoundException exception)
        {
            Dudodu.Log($"Could not find location: {location}");
            Dudodu.LogException(exception);
            return null;
        }
    }

    private void Apply(IEnumerable<(string Popup, SinglePopupConfigRuntime Rule)> rules, List<PopupEntry> candidates)
    {
        var changed = rules.Where(rule => TryCreate(rule.Rule) is { } config && Merge(rule.Popup, config, candidates))
            .Select(rule => rule.Popup)
            .ToList();
        MoveToEnd(changed, candidates);
    }

    /// <summary>A listed popup keeps its session limit and its data; another one joins the list.</summary>
    private static bool Merge(string popup, PopupConfigData config, List<PopupEntry> candidates)
    {
        if (candidates.Find(entry => entry.PopupType.Name == popup) is { } listed)
        {
            Overwrite(listed.Config, config);
            return true;
        }

        if (CommonUtil.FindType(popup) is not { } type || !type.IsSubclassOf(typeof(ZumScreen)))
        {
            Dudodu.LogException($"Could not find type: {popup}");
            return false;
        }

        candidates.Add(new PopupEntry(type, config));
        return true;
    }

    private static void Overwrite(PopupConfigData listed, PopupConfigData config)
    {
        listed.Requirements = config.Requirements;
        listed.MaxLifetimeViews = config.MaxLifetimeViews;
        listed.MaxDailyViews = config.MaxDailyViews;
        listed.CooldownData = config.CooldownData;
        listed.LimitMinSessionForDay = config.LimitMinSessionForDay;
        listed.LimitInstallDays = config.LimitInstallDays;
    }

    /// <summary>The changed popups stand last, in the order of the remote rules.</summary>
    private static void MoveToEnd(List<string> changed, List<PopupEntry> candidates)
    {
        var position = candidates.Count - changed.Count;
        foreach (var popup in changed)
        {
            var entry = candidates.Find(candidate => candidate.PopupType.Name == popup)!;
            candidates.Remove(entry);
            candidates.Insert(position++, entry);
        }
    }

    private PopupConfigData? TryCreate(SinglePopupConfigRuntime rule)
    {
        try
        {
            return new PopupConfigData
            {
                Requirements = FindRequirement(rule.Requirements),
                MaxLifetimeViews = rule.MaxLifetimeViews,
                MaxSessionViews = rule.MaxSessionViews,
                MaxDailyViews = rule.MaxDailyViews,
                CooldownData = CreateCooldown(rule),
                LimitMinSessionForDay = rule.LimitMinSessionForDay,
                LimitInstallDays = rule.LimitInstallDays,
            };
        }
        catch (MissingMethodException exception)
        {
            // A rule for a build that knows more requirements than this one.
            Dudodu.DebugLogError(exception.Message);
            return null;
        }
        catch (ArgumentException exception)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }

    private Func<bool> FindRequirement(string? name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return () => true;

        var type = table.GetType();
        var method = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .FirstOrDefault(method => method.Name == name.Trim())
            ?? throw new MissingMethodException($"Method '{name.Trim()}' not found in {type.Name}");
        return method.ReturnType == typeof(bool) && method.GetParameters().Length == 0
            ? method.CreateDelegate<Func<bool>>(table)
            : throw new MissingMethodException($"Method '{name.Trim()}' in {type.Name} must have signature 'bool MethodName()'");
    }

    private static PopupConfigCooldownData? CreateCooldown(SinglePopupConfigRuntime rule)
    {
        if (string.IsNullOrEmpty(rule.CooldownType) || rule.CooldownTime < 0)
            return null;

        return Enum.TryParse<PopupConfigCooldownType>(rule.CooldownType, ignoreCase: true, out var type)
            ? new PopupConfigCooldownData(type, rule.CooldownTime)
            : throw new ArgumentException($"Invalid cooldown type: {rule.CooldownType}");
    }
}
