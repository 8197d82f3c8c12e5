/*
 * Builds the stage's context menu and, while the stage is not in its normal display, shows a
 * picture behind the game. Construct fills the menu and subscribes to display and size changes;
 * from then on the menu's own switch and outside changes meet in StageOnDisplay, which creates the
 * background on first need. The download ends in BackgroundOnLoaded, where the picture is fitted,
 * as it is again after a resize. FBackground stays null until the first full screen, and the
 * methods that may run earlier test for it.
 */
#include "Processors/Menu/TRightMenu.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Device.h"
#include "Resources/Strings/STRING_RIGHTMENU.h"

#include <QLibraryInfo>

using namespace STRING_RIGHTMENU;

namespace {
constexpr Text STRING_FullScreenOn = u"Tela cheia", STRING_FullScreenOff = u"Sair da tela cheia";
constexpr Text URL_Background = u"fundo/fundo.jpg";
constexpr Text RuntimeName = u"Qt";

std::function<void()> Opens(const QString& address) {
    return [address] { SExternalCore->NavigateToUrl(address); };
}
} // namespace

void TRightMenu::Construct(Stage& stage) {
    FStage = &stage;
    FContextMenu = Create<ContextMenu>();
    FContextMenu->OnOpen = Bind<&TRightMenu::MenuOnOpen>(this);
    AddItems();
    stage.SetContextMenu(FContextMenu);
    stage.On<&TRightMenu::StageOnDisplay>(App::FullScreen, this);
    stage.On<&TRightMenu::FitBackground>(App::Resize, this);
    StageOnDisplay(); // the full screen may have begun before the game
}

// Takes the menu off the stage only if it is still this one, so that a menu set later by someone
// else stays.
void TRightMenu::OnDiscard() {
    if (FStage && FStage->GetContextMenu() == FContextMenu) FStage->SetContextMenu(nullptr);
    if (FBackground) FBackground->Discard();
}

void TRightMenu::AddItems() {
    const auto& parameters = *SParametersCore;
    const QString runtime = u"%1 Version: %2%3"_s.arg(RuntimeName, Device::Describe().Runtime,
                                                      QLibraryInfo::isDebugBuild() ? u"(Debug)"_s : u""_s);
    // The full screen entry has to stay first, since MenuOnOpen rewrites the caption of Items[0];
    // further entries go after it.
    FContextMenu->Items = {
        {.Caption = STRING_FullScreenOn, .OnSelect = Bind<&TRightMenu::MenuFullScreenHandler>(this)},
        {.Caption = STRING_Service, .SeparatorBefore = true, .OnSelect = Opens(parameters.SupportUrl())},
        {.Caption = u"Version: "_s + QString::number(parameters.ClientVersion()),
         .Enabled = false,
         .SeparatorBefore = true},
        {.Caption = runtime, .Enabled = false, .SeparatorBefore = true},
        {.Caption = TUtilityString::Format(STRING_Lable, parameters.OfficeUrl()),
         .OnSelect = Opens(parameters.OfficeUrl())},
    };
    if (!parameters.IsDebug()) return;
    // The handler holds this object weakly and looks at OnCopyDebugInfo when chosen, so the
    // callback may be set after Construct.
    FContextMenu->Items += {.Caption = STRING_CopyDebugInfo, .OnSelect = [still = Weak(this)] {
                                if (still && still->OnCopyDebugInfo) still->OnCopyDebugInfo(still.Get());
                            }};
}

void TRightMenu::MenuOnOpen() {
    FContextMenu->Items[0].Caption = FStage->Display() == Stage::Normal ? STRING_FullScreenOn : STRING_FullScreenOff;
}

void TRightMenu::MenuFullScreenHandler() {
    FStage->SetDisplay(FStage->Display() == Stage::Normal ? Stage::FullScreenWithKeys : Stage::Normal);
}

void TRightMenu::StageOnDisplay() {
    const bool full = FStage->Display() != Stage::Normal;
    if (full && !FBackground) LoadBackground();
    if (FBackground) FBackground->SetVisible(full);
}

// One that can't be had is not asked for again.
void TRightMenu::LoadBackground() {
    // The node is stored before the request, and its presence is what keeps StageOnDisplay from
    // calling here again, even if the request throws.
    FBackground = Create<BitmapNode>();
    FBackground->SetTakesPointer(false);
    FStage->AddChildAt(FBackground, 0);
    try {
        Http::Send(this, {.Url = SParametersCore->CdnRoot() + URL_Background,
                          .OnDone = Bind<&TRightMenu::BackgroundOnLoaded>(this)});
    } catch (const Failure&) { // no address: the game stands on black
    }
}

void TRightMenu::BackgroundOnLoaded(const Http::Answer& answer) {
    QImage image;
    // The formats are tried in turn until one decodes; a failed answer leaves the image null and
    // the node without a picture.
    for (const char* format : {"JPG", "PNG"}) // no other is looked into
        if (answer.Ok() && image.isNull()) image = QImage::fromData(answer.Body, format);
    if (image.isNull()) return;
    FBackground->SetPicture(Create<Picture>(image));
    FitBackground();
}

// Over all that the screen shows beside the stage, too. What is too much of it is cut off.
void TRightMenu::FitBackground() {
    if (!FBackground || !FBackground->GetPicture()) return;
    constexpr QSizeF game(Stage::NominalWidth, Stage::NominalHeight);
    // The fit works in the game's units. With a game of 1000x600 shown on 2000x600, screen is
    // 1000x600 and shown 2000x600; a 1000x600 picture gets the scale max(2, 1) = 2 and moves to
    // (-500, -300), centred on the game.
    const QSizeF screen = game.scaled(FStage->ShownSize(), Qt::KeepAspectRatio);
    const QSizeF shown = QSizeF(FStage->ShownSize()) * (game.width() / screen.width());
    const QSizeF picture = FBackground->GetPicture()->Rect().size();
    const double scale = std::max(shown.width() / picture.width(), shown.height() / picture.height());
    FBackground->SetScaleX(scale);
    FBackground->SetScaleY(scale);
    FBackground->Move((game.width() - picture.width() * scale) / 2, (game.height() - picture.height() * scale) / 2);
}
