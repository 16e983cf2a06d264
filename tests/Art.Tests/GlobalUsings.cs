global using static Art.Pen;
