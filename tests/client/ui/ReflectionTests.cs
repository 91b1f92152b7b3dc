/*
 * Checks the lookup that follows a path of names, indices, keys and method calls from an object to
 * a value, and yields null where the path breaks off.
 */
namespace Tests;

public class ReflectionTests
{
    class Shelf
    {
        readonly List<Book> _books = [new("一"), new("二"), new("三")];
        Dictionary<string, Book> ByName => _books.ToDictionary(b => b.Name);
        int GetCount() => _books.Count;
        SceneObject Gone { get; } = new("gone");

        public Shelf()
        {
            GameLoop.Start();
            Gone.Destroy();
        }
    }

    /// <summary>
    /// The path starts from a derived type because reflection does not list a base class's private
    /// members there; the lookup has to climb to Shelf itself.
    /// </summary>
    sealed class SmallShelf : Shelf;

    sealed record Book(string Name);

    /// <summary>
    /// Each word is one step: "_books 2 Name" takes the list, its third entry and that entry's
    /// name. An index outside the list, an unknown method and a destroyed object end in null rather
    /// than an exception.
    /// </summary>
    [Theory]
    [InlineData("_books 2 Name", "三")]
    [InlineData("_books 3 Name", null)]
    [InlineData("_books -1", null)]
    [InlineData("ByName 二 Name", "二")]
    [InlineData("GetCount()", 3)]
    [InlineData("GetNothing()", null)]
    [InlineData("Gone Name", null)]
    public void A_value_is_found_by_the_names_on_the_way(string names, object? value) =>
        Assert.Equal(value, ReflectionUtility.GetValue(new SmallShelf(), names.Split(' ')));
}
