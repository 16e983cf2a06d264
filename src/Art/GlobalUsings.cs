global using static Art.Interface;
global using static Art.Palette;
global using static Art.Pen;
global using Rules.Protocol;
