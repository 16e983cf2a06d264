namespace Orvane.UI;

/// <summary>On a control that takes nothing and asks nothing: whoever taps on where it lies is heard at once.</summary>
public sealed class OnlyGives : Component;
