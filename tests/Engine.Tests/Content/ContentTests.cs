/*
 * Tests how content is found, loaded, registered and reported as failed, on a small folder of real
 * files. MakeFolder writes that folder once, when the class is first used, and its path goes to
 * the host before a test begins. Good drawings lie there beside a broken one and two of the same
 * name, so the failures come from real files. Game.Finish brings a load to its end, and before
 * that call the tests check what an unfinished load looks like.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Drawing;
using Engine.Hosting.Headless;
using Tests.Shared;

namespace Engine.Tests.Content;

public sealed class ContentTests() : GameTest(new HeadlessOptions { ContentFolder = Folder.FullName })
{
    private static readonly DirectoryInfo Folder = MakeFolder();

    private IContentSystem Content => Game.Host.Content;

    [Fact]
    public void The_type_tells_a_picture_from_a_text_of_the_same_name()
    {
        var picture = Content.Load<Sprite>("coin");
        var text = Content.Load<string>("texts/coin");
        // Load returns before the picture is there, and Get does not wait for it but answers null.
        Assert.False(picture.IsDone);
        Assert.Null(Content.Get<Sprite>("coin"));
        Game.Finish(Task.WhenAll(picture.AsTask(), text.AsTask()));

        Assert.Equal("coin", picture.Result!.Name);
        Assert.Equal("{\"a\": 7}", text.Result);
        // The short name and the path with its extension lead to the same object.
        Assert.Same(picture.Result, Content.Get<Sprite>("art/coin.svg"));
        // A single content that is loaded already is complete at once, unlike a label.
        Assert.True(Content.Load<Sprite>("coin").IsDone);
        Assert.False(Content.Exists("coin", typeof(AudioClip)));
    }

    [Fact]
    public void A_label_reports_each_content_and_is_never_complete_at_once()
    {
        // In the second round both pictures are loaded already, and the operation must still begin
        // unfinished, at 0.
        for (var time = 0; time < 2; time++)
        {
            var arrived = new List<string>();
            var operation = Content.LoadLabel<Sprite>("ch_0", sprite => arrived.Add(sprite.Name));
            Assert.Equal((false, 0f), (operation.IsDone, operation.Progress));
            Game.Finish(operation.AsTask());

            Assert.Equal(["hill", "lake"], arrived);
            Assert.Equal(1, operation.Progress);
        }
    }

    [Fact]
    public void Only_a_label_that_exists_is_complete()
    {
        // ch_0 is a label because a folder has that name; nothing of it is left to download. No
        // folder is called ch_99.
        Assert.Equal(0, Game.Finish(Content.GetDownloadSize("ch_0")));
        Assert.Throws<KeyNotFoundException>(() => Game.Finish(Content.GetDownloadSize("ch_99")));
    }

    [Fact]
    public void One_broken_file_does_not_keep_its_label_from_loading()
    {
        var heard = new List<string>();
        Content.Failed += (failed, _) => heard.Add(failed);
        var operation = Content.LoadLabel<Sprite>("art");
        Game.Finish(operation.AsTask());

        // Four files lie below art: the coin, the broken one and the two twins. The twins both
        // load here, as a label does not have to choose between them.
        Assert.Equal(3, operation.Result!.Count);
        Assert.Equal(["art/broken.png"], heard);
    }

    // No file is called nothing; broken exists but holds no picture; twin lies in both art/a and
    // art/b, so the name alone does not say which is meant.
    [Theory]
    [InlineData("nothing", typeof(KeyNotFoundException))]
    [InlineData("broken", typeof(InvalidDataException))]
    [InlineData("twin", typeof(ArgumentException))]
    public void A_failure_is_told_to_the_listeners_and_to_who_awaits_it(string key, Type error)
    {
        var heard = new List<string>();
        Content.Failed += (failed, _) => heard.Add(failed);
        var operation = Content.Load<Sprite>(key);
        Game.Advance(0.1);

        Assert.Equal([key], heard);
        Assert.IsType(error, operation.Error);
        Assert.Equal(ContentStatus.Failed, operation.Status);
    }

    [Fact]
    public void What_code_registers_replaces_what_was_there()
    {
        Content.Register("theme", new List<int> { 1 }, "settings");
        Content.Register("theme", new List<int> { 2 }, "settings");

        // A registered list can also be asked for by an interface that it implements, and the
        // label names the key once though it was registered twice.
        Assert.Equal([2], Content.Get<IReadOnlyList<int>>("theme")!);
        Assert.Equal(["theme"], Content.KeysOf("settings"));
        // What code has registered outlives a release, for there is no file to load it from again.
        Content.Release("theme");
        Assert.NotNull(Content.Get<List<int>>("theme"));
    }

    [Fact]
    public void Json_becomes_the_object_that_is_asked_for()
    {
        // The text is {"a": 7}, where the character at index 6 is the digit: '7' - '0' gives 7,
        // and so version 7.0.
        Content.ReadObject = (text, type) => type == typeof(Version) ? new Version(text[6] - '0', 0) : null;
        var operation = Content.Load<Version>("texts/coin");
        Game.Finish(operation.AsTask());

        Assert.Equal(new Version(7, 0), operation.Result);
    }

    private static DirectoryInfo MakeFolder()
    {
        // A folder from an earlier run is kept, and its files are written over. The numbers and
        // names that the tests expect follow from the list below.
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "test-content"));
        const string Drawing = "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"8\" height=\"8\"><rect width=\"8\" height=\"8\"/></svg>";
        Write("art/coin.svg", Drawing);
        Write("art/broken.png", "no picture");
        Write("art/a/twin.svg", Drawing);
        Write("art/b/twin.svg", Drawing);
        Write("landscapes/ch_0/hill.svg", Drawing);
        Write("landscapes/ch_0/lake.svg", Drawing);
        Write("texts/coin.json", "{\"a\": 7}");
        return folder;

        void Write(string path, string text)
        {
            var file = new FileInfo(Path.Combine(folder.FullName, path));
            // The folders on the way must exist before the file can be created.
            file.Directory!.Create();
            using var writer = file.CreateText();
            writer.Write(text);
        }
    }
}
