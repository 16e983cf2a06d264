/*
 * Checks that MsgT.T puts the text of a code in place of [code] and an argument in place of {0},
 * on a small table handed to TestWorld.
 */
using Client.Tests.data;
using Orvane.StaticValue;

namespace Client.Tests.data;

public class MsgTTests
{
    private const string texts = """
        {
          "msg_masters": [
            { "code": "name", "text": "本の町[b]" }, { "code": "b", "text": "!" }, { "code": "hello", "text": "[name]へ、{0}。[name]です" },
            { "code": "odd", "text": "]a[ [] [nobody]" }
          ]
        }
        """;

    [Fact]
    public void Texts_hold_others_and_what_is_given_to_them()
    {
        using var world = new TestWorld(masters: texts);
        // The [b] that comes in with [name] stays as it is although b has a text, so filling goes
        // one level deep.
        Assert.Equal("本の町[b]へ、ようこそ。本の町[b]です", MsgT.T("hello", "ようこそ"));
        Assert.Equal("本の町[b]へ、{0}。本の町[b]です", MsgT.T("hello"));
        Assert.Equal("]a[ [] [nobody]", MsgT.T("odd"));
        Assert.Equal("", MsgT.T("absent", 1));
    }
}
