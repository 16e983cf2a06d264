namespace Rules.Protocol;

/// <summary>Which presents of a page are taken together.</summary>
public enum PresentChoice
{
    All = 1,

    /// <summary>Stamina stays for a hungrier day.</summary>
    WithoutAp = 2,
}
