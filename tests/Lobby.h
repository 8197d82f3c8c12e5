#pragma once

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Modules.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUIWindowRecharge.h"
#include "Server.h"

// A window or a plate in a lobby that only takes down what it is told:
//
//     const auto window = Open<TProcessorMail>(u"-Mail"_s);
//     Type("MC_Detail/MC_Write/TF_Text", u"Olá!"_s);
//     Click("MC_Detail/MC_Write/BTN_Send");
//     EXPECT_EQ(TheServer.Take<TMailSend>(PACKETID_CS_Mail_SendMailReq).Detail, u"Olá!"_s);
//     TheServer.Answer(*window, PACKETID_SC_Mail_SendMailRep, 1);
//     EXPECT_EQ(TakeTold(), u"!Error Code: 1"_s);
class Lobby : public Game {
protected:
    Lobby() {
        Parameters->OnEffectText = [this](auto*, const QString& text, auto*, auto*, quint32) { Told += u"~"_s + text; };
        Parameters->OnDialogMsg = [this](auto*, const QString& text) { Told += u"!"_s + text; };
        Parameters->OnClose = [this](auto*) { ++Closed; };
        Parameters->OnOpen = [this](const QString& name, const QByteArray&) { Opened += name; };
        Parameters->OnFeature = [this](const QString& name) {
            if (!Neighbours.contains(name)) Missed += name;
            return Neighbours.value(name).Get();
        };
        LoadModules(u"-Common"_s);
    }
    ~Lobby() override { Root->Discard(); }

    // Loads the modules whose folders have this in their names, and opens the window. With an entry, the server has let
    // the player in.
    template <class Window>
    Ref<Window> Open(const QString& modules, const QByteArray& arguments = {}, const QByteArray& entry = {}) {
        LoadModules(modules);
        const auto window = Create<Window>(Root.Get(), Parameters.Get());
        Module = window;
        if (ByteBuffer reply(entry); !entry.isEmpty()) window->LetIn(reply);
        window->Mount(arguments);
        for (int i = 0; i < 10 && !window->IsResourcesLoadCompleted(); ++i) Run();
        Run();
        EXPECT_TRUE(window->IsResourcesLoadCompleted());
        return window;
    }
    template <class... Fields> void LetIn(TProcessorLobbyModule& module, const Fields&... entry) { // open as it is
        ByteBuffer reply(MountArguments(entry...));
        module.LetIn(reply);
        module.Unmount();
        module.Mount();
        Run();
    }
    // Another feature, which the window finds when it wants something of it.
    template <class T> Ref<T> Neighbour() {
        Ref<T> made;
        if constexpr (requires(T & neighbour) { neighbour.Construct(Root.Get(), Parameters.Get()); })
            made = Create<T>(Root.Get(), Parameters.Get());
        else made = Create<T>(Root.Get());
        made->SetVisible(false); // it isn't the one that is open
        Neighbours[ClassName<T>()] = made;
        return made;
    }
    // A window that belongs to the one that is open: from here on its parts are clicked.
    template <class Window> Window& Follow() {
        const Ptr<Window> window = Topmost<Window>(TheStage(), false); // it may show only once it is loaded
        Module = &*window;
        for (int i = 0; i < 10 && !(window->Visible() && window->IsResourcesLoadCompleted()); ++i) Run();
        Run();
        return *window;
    }
    void Run() { // one frame
        Frames();
        Module->ResourcesProcess();
        Module->LogicsProcess();
    }

    // The parts of the window by their paths: "Btn_Send", "mc_list/2/Btn_Buy".
    DisplayNode& Part(const QString& path) {
        for (const auto& child : Module->Children())
            if (DisplayNode* part = FindPart(child.Get(), path)) return *part;
        if (DisplayNode* part = FindPart(Module.Get(), path)) return *part; // by the screen that it is in
        throw Failure(u"No part "_s + path);
    }
    QString Text(const QString& path) { return dynamic_cast<TextField&>(Part(path)).Text(); }
    void Click(const DisplayNode& node) { // in a dialog as soon as it takes answers
        for (const DisplayNode* around = &node; around; around = around->Parent())
            if (const auto* dialog = dynamic_cast<const TUIWindow*>(around); dialog && !dialog->TakesAnswers())
                Clock::Advance(TUIWindow::TIME_Read);
        Game::Click(node);
    }
    void Click(const QString& path) { Click(Part(path)); }
    void Type(const QString& path, const QString& text) { // in place of what is there
        auto& field = dynamic_cast<TextField&>(Part(path));
        field.Select(0, field.Length());
        field.Insert(text);
    }

    // What the player is asked. Agree and Decline answer it, and give its text; the test fails when nothing is asked.
    Ptr<TUIWindowConfirmation> Question() { return Shown<TUIWindowConfirmation>(); }
    QString Agree() { return AnswerWith(Question()->ButtonOK()); }
    QString Decline() { return AnswerWith(Question()->ButtonCancel()); }
    // The player has too little gold: closes what tells him so. False: nothing does.
    bool CloseRecharge() {
        const auto dialog = Shown<TUIWindowRecharge>();
        if (dialog) dialog->NCButtonCloseOnClick();
        return dialog && !dialog->Visible();
    }

    // The oldest thing that the player was told: ~floating, !in a box.
    QString TakeTold() { return Told.isEmpty() ? QString() : Told.takeFirst(); }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TLobbyParameters> Parameters = Create<TLobbyParameters>();
    Server TheServer;
    Ref<TProcessorLobbyModule> Module;
    QHash<QString, Ref<TProcessorGame>> Neighbours;
    QStringList Told, Opened, Missed; // Missed: neighbours of whom something was wanted
    int Closed = 0;

private:
    QString AnswerWith(const DisplayNode* button) {
        const QString text = Question()->Text();
        Click(*button);
        return text;
    }
};
