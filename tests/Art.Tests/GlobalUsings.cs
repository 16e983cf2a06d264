global using static Art.Interface;
global using static Art.Pen;
