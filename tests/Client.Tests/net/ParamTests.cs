/*
 * Checks the two texts that Param makes of the same entries, ToQuery for an address and data for a
 * form's body.
 */
using System.Text;
using Orvane.Core;

namespace Client.Tests.net;

public class ParamTests
{
    [Fact]
    public void Lists_flags_and_signs_reach_the_server_as_they_are_meant()
    {
        var param = new Param
        {
            ["ids"] = new List<int> { 3, 5 },
            ["on"] = true,
            ["none"] = null,
            ["empty"] = "",
            ["mail"] = "a&b=c d+e",
        };

        Assert.Equal("?ids[]=3&ids[]=5&on=True&mail=a%26b%3Dc%20d%2Be", param.ToQuery());
        // Both leave out null, but only the body keeps the empty string, as empty=, and it writes
        // a space as + instead of %20.
        Assert.Equal("ids%5B%5D=3&ids%5B%5D=5&on=True&empty=&mail=a%26b%3Dc+d%2Be", Encoding.ASCII.GetString(param.data));
        Assert.Equal("", new Param().ToQuery());
    }
}
