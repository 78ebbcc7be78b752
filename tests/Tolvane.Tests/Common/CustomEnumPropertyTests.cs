/*
 * Checks which static members CustomEnumPropertyAttribute lists: without scopes those of
 * subclasses, with Self those of the class, with both the two together.
 */
using Tolvane.Common;

namespace Tolvane.Tests.Common;

public sealed class CustomEnumPropertyTests
{
    [Theory]
    [InlineData(new PropertyHierarchy[0], "Oak Rose")]
    [InlineData(new[] { PropertyHierarchy.Self }, "Moss")]
    [InlineData(new[] { PropertyHierarchy.Self, PropertyHierarchy.Subclass }, "Moss Oak Rose")]
    public void Lists_the_members_of_the_chosen_classes(PropertyHierarchy[] scopes, string expected) =>
        Assert.Equal(expected, string.Join(' ', new CustomEnumPropertyAttribute(typeof(Plant), scopes).Items));

    private class Plant(int key, string value) : CustomEnum(key, value)
    {
        public static readonly Plant Moss = new(0, "Moss");
    }

    private sealed class GardenPlant(int key, string value) : Plant(key, value)
    {
        /// <summary>
        /// Rose has the lower key and is declared first, yet Oak is expected before it, so names
        /// decide the order.
        /// </summary>
        public static readonly GardenPlant Rose = new(1, "Rose");
        public static readonly GardenPlant Oak = new(2, "Oak");
        /// <summary>
        /// A static field of another type must stay out.
        /// </summary>
        public static readonly string Soil = "Soil";
    }
}
