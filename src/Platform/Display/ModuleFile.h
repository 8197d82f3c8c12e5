#pragma once

#include "Platform/Fields.h"

// What a packed module of the interface holds. The content tool writes it, Module.h makes display trees of it.

// How a part stands in its clip, from a frame on.
struct PartPlacement {
    quint16 Frame = 1;
    bool Shown = true;
    float X = 0, Y = 0, ScaleX = 1, ScaleY = 1, Rotation = 0, Alpha = 1;

    bool operator==(const PartPlacement&) const = default;
    template <class V> void Fields(V& v) {
        v("Frame", Frame)("Shown", Shown)("X", X)("Y", Y)("ScaleX", ScaleX)("ScaleY", ScaleY);
        v("Rotation", Rotation)("Alpha", Alpha);
    }
};

// A frame's label, a stop, or an event that it raises.
struct FrameMark {
    enum Kinds { Label, Stop, Event };
    quint16 Frame = 1;
    quint8 Kind = Label;
    QString Name;

    template <class V> void Fields(V& v) { v("Frame", Frame)("Kind", Kind)("Name", Name); }
};

// The look of text fields, and what an input field takes.
struct PartText {
    enum Aligns { Left, Centre, Right };
    float Size = 12, LineSpacing = 0, LetterSpacing = 0;
    quint32 Color = 0xFFFFFFFF, Outline = 0; // ARGB
    bool Bold = false, Italic = false, Wrap = false, Input = false, Masked = false;
    quint8 Align = Left;
    quint16 MaxLength = 0;
    QString Allowed;

    bool operator==(const PartText&) const = default;
    template <class V> void Fields(V& v) {
        v("Size", Size)("LineSpacing", LineSpacing)("LetterSpacing", LetterSpacing)("Color", Color)("Outline", Outline);
        v("Bold", Bold)("Italic", Italic)("Wrap", Wrap)("Input", Input)("Masked", Masked)("Align", Align);
        v("MaxLength", MaxLength)("Allowed", Allowed);
    }
};

// An SVG text of its own, and the box that it fills.
struct PartDrawing {
    float X = 0, Y = 0, Width = 0, Height = 0;
    QString Svg;

    template <class V> void Fields(V& v) { v("X", X)("Y", Y)("Width", Width)("Height", Height)("Svg", Svg); }
};

// One part of an exported class, or the class itself.
struct ModulePart {
    enum Kinds { Clip, Button, Picture, Text, Drawing, Area };
    QString Name;
    quint8 Kind = Clip;
    bool Visible = true;
    QList<PartPlacement> Placements{{}};
    quint16 Frames = 1;
    QList<FrameMark> Marks;
    QString Mask;                              // the sibling that clips it
    float X = 0, Y = 0, Width = 0, Height = 0; // the frame of a text, the box of an area, the nominal size of a class
    qint32 Look = -1;                          // the text or drawing, by its place in the module
    QString Words;
    QList<ModulePart> Children;

    template <class V> void Fields(V& v) {
        v("Name", Name)("Kind", Kind)("Visible", Visible)("Placements", Placements)("Frames", Frames)("Marks", Marks);
        v("Mask", Mask)("X", X)("Y", Y)("Width", Width)("Height", Height)("Look", Look)("Words", Words);
        v("Children", Children);
    }
};

struct ModuleFile {
    static constexpr quint32 Magic = 0x4D4F4431; // "MOD1"
    QList<PartText> Texts;
    QList<PartDrawing> Drawings;
    QList<ModulePart> Classes;

    template <class V> void Fields(V& v) { v("Texts", Texts)("Drawings", Drawings)("Classes", Classes); }
};
