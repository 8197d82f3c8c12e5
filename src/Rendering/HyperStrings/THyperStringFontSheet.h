#pragma once

#include "Foundation/Fonts/TFont.h"
#include "Foundation/Fonts/TFontEffect.h"
#include "Foundation/Registries/TRegistryClass.h"
#include "Foundation/Registries/TRegistryRoutine.h"
#include "Logics/HyperStrings/THyperStringElement.h"

// Says in which font each kind of element is drawn. Several layouts may share one.
//
//     void THyperStringFontSheetChat::Construct() {
//         THyperStringFontSheet::Construct();
//         FFontDefault.SetColor(0xFFFFFFFF);
//         FontingRegisterRoutine<&THyperStringFontSheetChat::FontingPerform_LinkURL>(this);
//     }
//     void FontingPerform_LinkURL(const THyperStringElementLinkURL& element, TFont& font, TFontEffect& effect);
class THyperStringFontSheet : public Object {
public:
    static constexpr quint32 FONTCOLOR_Default = 0xFF000000;

    void Construct() { FFontDefault.SetColor(FONTCOLOR_Default); }
    void FlushFont(const THyperStringElement& element, TFont& font, TFontEffect& effect) const;

protected:
    // For the elements of exactly the class that the method takes. The first routine of a class stays.
    template <auto Method, class T> void FontingRegisterRoutine(T* sheet) {
        using TElement = std::remove_cvref_t<typename Details::Method<decltype(Method)>::First>;
        const qint32 index = FFontingClasses.Register(TClass::Of<TElement>());
        if (index < FFontingRoutines.Count()) return;
        FFontingRoutines.Register(quint32(index),
                                  [sheet](const THyperStringElement& element, TFont& font, TFontEffect& effect) {
                                      (sheet->*Method)(static_cast<const TElement&>(element), font, effect);
                                  });
    }
    void FontingPerform_Default(TFont& font, TFontEffect& effect) const;

    TFont FFontDefault;
    TFontEffect FFontEffectDefault;

private:
    TRegistryClassAutomatic FFontingClasses;
    TRegistryRoutine<void(const THyperStringElement&, TFont&, TFontEffect&)> FFontingRoutines;
};

// What a chat asks of its lines besides.
struct THyperStringFormatSheet : Object {
    qint32 LineSpacing = 0; // pixels between them
};
