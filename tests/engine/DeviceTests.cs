/*
 * Checks which addresses Device.Open passes on and that the device name does not give away the
 * machine's own.
 */
namespace Tests;

public class DeviceTests
{
    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("mailto:a@example.com", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void Only_web_and_mail_addresses_are_opened(string address, bool opens)
    {
        List<string> opened = [];
        var opener = Device.Opener;
        // The replacement only records, so no browser starts. It is static state and is put back
        // even when the assertion fails.
        Device.Opener = a => { opened.Add(a); return true; };
        try { Assert.Equal(opens, Device.Open(address)); }
        finally { Device.Opener = opener; }
        Assert.Equal(opens ? 1 : 0, opened.Count);
    }

    [Fact]
    public void What_is_told_of_the_machine_is_not_the_name_its_owner_gave_it() => Assert.NotEqual(Environment.MachineName, Device.Name);
}
