namespace Tolvane.Profiles;

/// <summary>Countries of other players, by code, and first names that are common there. Seeded profiles depend on the order.</summary>
internal static class PlayerProfileConstants
{
    /// <summary>Whose players are met most often, after those of the same country.</summary>
    public static IReadOnlyDictionary<string, string[]> CountryNeighbourMap { get; } = new Dictionary<string, string[]>
    {
        ["US"] = Split("CA MX BR"),
        ["CA"] = Split("US MX BR"),
        ["MX"] = Split("US CA BR"),
        ["BR"] = Split("MX US CA"),
        ["FR"] = Split("DE ES PT GB PL NL"),
        ["DE"] = Split("FR PL NL GB PT ES"),
        ["PL"] = Split("DE FR NL GB PT ES"),
        ["NL"] = Split("DE FR PL GB PT ES"),
        ["ES"] = Split("FR PT DE PL NL GB"),
        ["PT"] = Split("ES FR DE PL NL GB"),
        ["GB"] = Split("FR DE PL NL PT ES"),
        ["IN"] = Split("PK BD LK PH"),
        ["PK"] = Split("IN BD LK"),
        ["BD"] = Split("IN PK LK"),
        ["LK"] = Split("IN BD PK"),
        ["PH"] = Split("IN BD AU"),
        ["AU"] = Split("PH"),
    };

    /// <summary>Ten names of men, ten of women.</summary>
    public static IReadOnlyDictionary<string, string[]> NamesByCountry { get; } = new Dictionary<string, string[]>
    {
        ["AU"] = Split(
            "Jack Cooper Angus Lachlan Archie Harrison Ned Toby Mitchell Darcy "
            + "Chloe Matilda Isla Tahlia Zara Ruby Georgia Poppy Evie Sienna"),
        ["BD"] = Split(
            "Rahim Karim Tanvir Sabbir Rafiq Nayeem Shakil Arif Mahfuz Sohel "
            + "Nusrat Farhana Tasnim Sadia Rumana Shirin Laila Nadia Jannat Sumaiya"),
        ["BR"] = Split(
            "Lucas Gabriel Thiago Caio Felipe Matheus Vitor Renan Igor Danilo "
            + "Ana Larissa Camila Juliana Leticia Bruna Isabela Luana Tainara Yasmin"),
        ["CA"] = Split(
            "Liam Nathan Connor William Olivier Felix Zachary Gavin Emile Tristan "
            + "Chloe Lea Emma Florence Olivia Charlotte Maya Abigail Rosalie Paige"),
        ["FR"] = Split(
            "Lucas Hugo Louis Jules Theo Arthur Antoine Mathis Clement Baptiste "
            + "Lea Manon Camille Juliette Sophie Margaux Elodie Clara Amelie Oceane"),
        ["DE"] = Split(
            "Finn Jonas Leon Maximilian Moritz Niklas Jan Tobias Lukas Florian "
            + "Lea Hannah Lena Sophie Marie Emilia Johanna Greta Frieda Katharina"),
        ["GB"] = Split(
            "Oliver Harry George Alfie Jacob Freddie Callum Rhys Ewan Archie "
            + "Chloe Sophie Amelia Freya Megan Imogen Eleanor Niamh Poppy Isla"),
        ["IN"] = Split(
            "Arjun Rohan Vikram Aditya Karan Rahul Sanjay Nikhil Varun Ishaan "
            + "Priya Ananya Diya Kavya Meera Neha Pooja Riya Sneha Isha"),
        ["MX"] = Split(
            "Miguel Diego Santiago Mateo Emiliano Luis Carlos Eduardo Ricardo Fernando "
            + "Valeria Ximena Guadalupe Fernanda Daniela Renata Paola Regina Itzel Jimena"),
        ["NL"] = Split(
            "Lucas Daan Sem Bram Thijs Luuk Jesse Ruben Lars Sander "
            + "Emma Julia Tess Sanne Lotte Fleur Anouk Femke Maud Roos"),
        ["PK"] = Split(
            "Ahmed Bilal Hamza Usman Faisal Zain Asad Imran Kamran Tariq "
            + "Ayesha Fatima Hina Sana Maryam Zainab Amna Iqra Rabia Mahnoor"),
        ["PH"] = Split(
            "Miguel Paolo Angelo Jerome Joshua Carlo Enzo Andrei Jomar Kenneth "
            + "Angel Bianca Jasmine Maricel Althea Kristine Liza Joy Tala Rowena"),
        ["PL"] = Split(
            "Jakub Kacper Szymon Piotr Pawel Tomasz Lukasz Marek Bartosz Wojtek "
            + "Zofia Maja Julia Hanna Alicja Kinga Magda Agnieszka Ewa Oliwia"),
        ["PT"] = Split(
            "Joao Tiago Miguel Andre Goncalo Pedro Duarte Rafael Diogo Bruno "
            + "Ines Mariana Beatriz Matilde Leonor Sofia Lara Ana Joana Carolina"),
        ["ES"] = Split(
            "Alvaro Pablo Javier Sergio Adrian Ivan Marcos Iker Jorge Ruben "
            + "Ana Lucia Carmen Paula Elena Marta Nuria Alba Rocio Irene"),
        ["LK"] = Split(
            "Nuwan Kasun Dinesh Chamara Ruwan Sahan Lahiru Thilina Pradeep Isuru "
            + "Dilini Nimali Sanduni Tharushi Ishara Hiruni Anjali Kavindi Malsha Nadeesha"),
        ["US"] = Split(
            "Logan Mason Ethan Caleb Jackson Wyatt Hunter Owen Levi Carter "
            + "Madison Harper Brooklyn Savannah Grace Avery Riley Peyton Hailey Skylar"),
    };

    public static string[] WorldCountryCodes { get; } = Split("AU BD BR CA FR DE GB IN MX NL PK PH PL PT ES LK US");

    private static string[] Split(string words) => words.Split(' ');
}
