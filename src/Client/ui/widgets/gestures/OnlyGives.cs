namespace Orvane.UI;

/// <summary>On a control of which a tap takes nothing and asks nothing: whoever taps on where it lies is heard at once.</summary>
public sealed class OnlyGives : Component, IHeardAtOnce;
