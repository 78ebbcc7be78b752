using System.Reflection;

namespace Tolvane.Common;

/// <summary>Which classes the members of an open enumeration are looked for in, seen from a given one.</summary>
public enum PropertyHierarchy
{
    Subclass = 0,
    Self = 1,
    Baseclass = 2,
}

/// <summary>Marks an authored text that names a member of an open enumeration, and tells tools what it can be.</summary>
/// <param name="type">The enumeration.</param>
/// <param name="scopes">Only its subclasses when empty.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public sealed class CustomEnumPropertyAttribute(Type type, params PropertyHierarchy[] scopes) : Attribute
{
    /// <summary>The texts of all members, sorted.</summary>
    public IReadOnlyList<string> Items => field ??= FindItems();

    private List<string> FindItems()
    {
        var items = AppDomain.CurrentDomain.GetAssemblies().Where(Knows).SelectMany(assembly => assembly.GetTypes())
            .Where(IsSelected).SelectMany(GetMembers).Distinct().Order(StringComparer.Ordinal).ToList();
        if (items.Count == 0)
            Dudodu.LogError("implement this enum");
        return items;
    }

    private bool Knows(Assembly assembly) =>
        assembly == type.Assembly || Array.Exists(assembly.GetReferencedAssemblies(), name => name.FullName == type.Assembly.FullName);

    private bool IsSelected(Type other) =>
        other == type ? Has(PropertyHierarchy.Self)
        : other.IsSubclassOf(type) ? Has(PropertyHierarchy.Subclass)
        : type.IsSubclassOf(other) && Has(PropertyHierarchy.Baseclass);

    private bool Has(PropertyHierarchy scope) => scopes.Length == 0 ? scope == PropertyHierarchy.Subclass : scopes.Contains(scope);

    private static IEnumerable<string> GetMembers(Type holder) =>
        holder.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Where(field => holder.IsAssignableFrom(field.FieldType))
            .Select(field => field.GetValue(null)).OfType<CustomEnum>().Select(member => member.Value);
}
