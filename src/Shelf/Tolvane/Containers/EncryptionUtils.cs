using System.Security.Cryptography;
using System.Text;

namespace Tolvane.Containers;

/// <summary>
/// Derives keys of a fixed length from texts. One text always gives the same vector, and nothing slows a guesser down:
/// never protect a real secret with it.
/// </summary>
public static class EncryptionUtils
{
    private const int IvLength = 16;

    /// <param name="password">The text.</param>
    /// <param name="salt">A setting of the caller.</param>
    /// <returns>32 bytes.</returns>
    public static byte[] DeriveKeyFromPassword(string password, string salt) =>
        HMACSHA256.HashData(Encoding.UTF8.GetBytes(salt), Encoding.UTF8.GetBytes(password));

    /// <returns>16 bytes.</returns>
    public static byte[] GenerateIv(string input) => SHA256.HashData(Encoding.UTF8.GetBytes(input))[..IvLength];
}
