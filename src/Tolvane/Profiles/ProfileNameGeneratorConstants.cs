/*
 * Holds the two word lists from which ProfileNameGenerator joins names, as text that is split once
 * into arrays that stay for the life of the program. For an alliterative name the generator draws
 * an adjective by its index, keeps the animals with the same first letter, draws one of those, and
 * adds a number from 10 to 99. Places 0 and 2 with the number 57 give AbleAlpaca57.
 */
namespace Tolvane.Profiles;

/// <summary>
/// The words of made-up names, in the order of the alphabet. Every initial of the adjectives has animals. Seeded names
/// depend on the places of the words.
/// </summary>
internal static class ProfileNameGeneratorConstants
{
    /// <summary>
    /// The filter on the first letter keeps this order, so a new word directly touches only the
    /// alliterative names of its own letter, whereas GetRandomName draws from the whole list. An
    /// initial that adjectives use must not lose its last animal: the draw would then index an
    /// empty list and throw. The comparison minds upper and lower case, so a word in small letters
    /// would match no adjective.
    /// </summary>
    private const string AnimalWords =
        """
        Adder Agouti Alpaca Anole Ant Aphid Argali Auk Avocet
        Badger Barb Barbet Basset Bat Beagle Bear Bee Beetle Beluga Bison Blenny Boar Bobcat Bongo Bonito Bonobo Bowfin
        Boxer Bream Brolga Budgie Bulbul Bull Bunny Burro
        Caiman Camel Canary Carp Cat Chick Chimp Chough Chub Cicada Civet Clam Coati Cobra Cockle Cod Collie Colt
        Condor Conger Coot Corgi Cougar Cow Coyote Crab Crane Crow Cub Cuckoo Curlew Cygnet
        Dace Darter Deer Dingo Dipper Dodo Doe Dog Donkey Dove Drake Drongo Duck Dugong Dunlin
        Eagle Eaglet Earwig Eel Egret Eider Eland Elk Elver Emu Ermine Ewe
        Falcon Fawn Fennec Ferret Filly Finch Fish Fisher Foal Fossa Fowl Fox Frog Fulmar
        Galago Gannet Gecko Genet Gerbil Gibbon Gnu Goat Goose Gopher Grouse Gull Guppy
        Hake Hare Hawk Hen Heron Hippo Hobby Hog Hoopoe Hornet Horse Hound Husky Hyena Hyrax
        Ibex Ibis Ide Iguana Impala Indri Isopod
        Jabiru Jacana Jackal Jaguar Jay Jerboa Joey Junco
        Kagu Kaka Kakapo Kea Kite Kitten Kiwi Koala Kob Koi Krill Kudu
        Lamb Langur Lark Lemur Limpet Linnet Lion Lizard Llama Loach Loon Loris Lory Lynx
        Macaw Magpie Mako Mamba Manta Mantis Mara Mare Margay Marlin Marmot Marten Martin Mayfly Merino Merlin Mink
        Minke Minnow Moa Mole Monkey Moose Moth Motmot Mouse Mule Mussel Myna
        Nandu Nene Nerite Newt Nilgai Noddy Numbat Nutria Nyala
        Ocelot Okapi Onager Orca Oriole Oryx Osprey Otter Owl Oyster
        Paca Panda Parrot Parula Peahen Perch Petrel Pigeon Piglet Pika Pike Pipit Plover Pony Poodle Possum Potoo
        Prawn Puffin Pug Puma Pup Puppy Python
        Quagga Quahog Quail Quelea Quokka Quoll
        Rabbit Rail Ram Raptor Raven Ray Remora Rhea Rhino Robin Roe Roller Rook Rudd Ruff
        Sable Saiga Salmon Saola Scarab Scoter Seal Serin Serval Shark Sheep Shrew Shrike Shrimp Sifaka Siskin Skate
        Skink Skua Sloth Snail Snake Snipe Spider Squid Stag Stilt Stoat Stork Swan Swift
        Tahr Takin Tapir Tarpon Teal Tegu Tench Tenrec Tern Tetra Thrush Tiger Toad Toucan Trout Turtle
        Uakari Unau Upupa Urchin Urial Urubu Urus
        Veery Verdin Vervet Vicuna Viper Vireo Vixen Vole
        Walrus Wapiti Wasp Weasel Weka Whale Wigeon Wolf Wombat Wrasse Wren
        Yabby Yaffle Yak Yapok Yorkie
        Zander Zebra Zebu Zeren
        """;

    /// <summary>
    /// Each word is equally likely, so letters with many adjectives lead in the made-up names,
    /// while Zany alone stands for Z. A letter allows adjectives times animals times 90 numbers:
    /// for Q 3 * 6 * 90 = 1620 names, for Z 1 * 4 * 90 = 360. A word listed twice would come up
    /// twice as often.
    /// </summary>
    private const string AdjectiveWords =
        """
        Able Ace Active Adept Adored Agile Airy Alert Alive Alpine Amber Ample Amused Apt Arctic Ardent Artful Astral
        Astute Atomic Avid Awake Aware Azure
        Balmy Beachy Beamy Benign Best Big Blithe Blue Bold Bonny Boreal Bouncy Brainy Brave Brawny Breezy Brief Bright
        Briny Brisk Broad Bronze Brown Bubbly Bumpy Busy Buzzy
        Calm Candid Canny Caring Casual Catchy Chatty Cheery Chic Chief Chilly Chirpy Choice Chummy Civic Civil Clean
        Clear Clever Cloudy Comfy Comic Cool Copper Coral Cosmic Cosy Crafty Creamy Crisp Curly
        Daily Dainty Dandy Dapper Daring Dear Decent Deep Deft Deluxe Dewy Direct Divine Doting Dotted Double Dreamy
        Driven Droll Dulcet Dusky
        Eager Early Earthy Easy Elated Elfin Elite Entire Epic Equal Even Exact Exotic Expert Extra
        Fabled Fair Famed Famous Fancy Fast Feisty Fervid Festal Fiery Fine Firm First Fit Fizzy Flashy Fleet Floral
        Fluent Fluffy Fluid Flying Foamy Fond Frank Free Fresh Frisky Frosty Frothy Frugal Fruity Full Funny Furry
        Fuzzy
        Game Genial Gentle Giant Giddy Gifted Gilded Giving Glad Glassy Global Glossy Golden Good Grand Grassy Great
        Green Groovy Gusty Gutsy
        Hale Handy Happy Hardy Hasty Hazel Hazy Hearty Heroic High Hilly Hip Homey Honest Huge Humane Humble Hushed
        Hyper
        Iconic Icy Ideal Indigo Inky Inland Inner Intact Intent Iron Ivory
        Jaunty Jazzy Jolly Jovial Joyful Juicy Just
        Keen Key Kind Kindly Kingly
        Lacy Large Lavish Leafy Lean Legal Lemony Level Light Liked Lilac Limber Limpid Liquid Lissom Lithe Little
        Lively Living Local Lofty Long Loved Lovely Loyal Lucid Lucky Lunar Lush Lyric
        Magic Main Major Marine Maroon Master Mature Mauve Meek Mellow Merry Metric Mighty Mild Milky Mini Minty Misty
        Mobile Model Modern Modest Moral Mossy Motley Moving Muted Mutual Mystic Mythic
        Native Natty Nearby Neat Neon New Newest Next Nice Nifty Nimble Noble Nordic Normal Noted Novel Nutty
        Oaken Olden Olive Open Optic Orange Ornate Outer Oval Overt
        Pastel Peachy Peppy Perky Pink Placid Plucky Plush Poetic Poised Polar Polite Prime Prompt Proud Punchy Pure
        Purple
        Quaint Quick Quiet
        Racing Rainy Random Rapid Rare Ready Real Red Regal Remote Rested Retro Rich Right Ripe Rising Robust Rocky
        Roomy Rooted Rosy Round Roving Royal Ruby Ruddy Rugged Runic Rural Russet Rustic
        Sacred Safe Sage Salty Sandy Satin Savvy Scenic Secret Secure Select Senior Serene Sharp Shiny Showy Shrewd Shy
        Silent Silken Silky Silver Simple Single Sleek Sleepy Slick Slim Slow Small Smart Smiley Smooth Snappy Snazzy
        Snowy Snug Social Soft Solar Solid Solo Sonic Sound Speedy Spicy Spiffy Sporty Spotty Spruce Spry Square Stable
        Starry Steady Steely Still Stoic Stony Stout Strong Sturdy Suave Subtle Sugary Summer Sunlit Sunny Super Superb
        Supple Sweet Sylvan
        Tall Tame Tangy Tasty Tawny Tender Tidal Tidy Timely Tiny Tiptop Toasty Tonal Top Tough Trendy Trim Tropic True
        Trusty Twin
        Ultra Unique United Unsung Untold Upbeat Uphill Upper Uptown Upward Urban Urbane Useful
        Valid Valued Varied Vast Velvet Vernal Violet Vital Vivid
        Warm Wavy Wee White Whole Wide Wild Wily Windy Winged Wintry Wise Wispy Witty Wooded Wooden Woolly Worthy Woven
        Wry
        Yellow Young Yummy
        Zany
        """;

    /// <summary>
    /// The same array goes to each reader, so whoever wrote to an element would change the names
    /// for all.
    /// </summary>
    public static string[] Animals { get; } = Split(AnimalWords);

    /// <summary>
    /// Its length is the limit of the first draw for a name, so adding a word even at the end can
    /// change the adjective, and with it the letter and the choice of animals.
    /// </summary>
    public static string[] Adjectives { get; } = Split(AdjectiveWords);

    /// <summary>
    /// The text has the line ends of the source file, so both \r and \n part words; without \r,
    /// Avocet could keep one at its end. Between \r and \n lies an empty entry, which has to go: an
    /// empty animal would make animal[0] throw. Tabs do not part words, and an animal of two words
    /// would become two entries.
    /// </summary>
    private static string[] Split(string words) => words.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
}
