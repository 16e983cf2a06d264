using Orvane.Tools;

namespace Client.Tests;

public class ContentTests
{
    [Fact]
    public void Scenes_and_templates_have_no_errors() => Assert.Empty(ContentCheck.FindProblems());
}
