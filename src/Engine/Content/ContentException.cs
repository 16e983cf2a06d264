namespace Engine;

/// <summary>Content that can't be used, with the file and the line: <c>YesNoDialog.txt(6): no component here or above has a method 'Shut'</c>.</summary>
public sealed class ContentException(string message) : Exception(message);
