/*
 * Keeps an album of the articles, beasts, titles, heroes and wings a player has had, and turns it
 * into bonuses. Collect compares the Archive table with what he has now; it runs on entering, on a
 * timer, when the album is asked for and before an article is dissolved. Dissolve turns articles
 * into chapters, and Upgrade turns chapters or gold into album experience. The strengthener reads
 * the same album, so new pieces and new experience are followed by WorkOut.
 */
#include "Processors/Game/Lobby/Heroes/Illustrated/IllustratedPackets.h"

#include "Platform/Value.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;

namespace {
constexpr quint32 LEVEL_Wings = 35, TYPE_LastArticle = 2;
constexpr int TIME_Look = 5'000;
// Values of the Type column, counting on from 3: a title is 4, a hero 5, a wing 6. Those up to
// TYPE_LastArticle are articles.
enum : quint32 { TYPE_Beast = 3, TYPE_Title, TYPE_Hero, TYPE_Wing };

struct TAlbum {
    TIllustratedData Album;
    // With the count back at 0, the gold price starts again from its first row.
    void NewDay() { Album.GoldUpgradeCount = 0; }
    void Fields(FieldVisitor& v) { v("Album", Album); }
};
TIllustratedData& AlbumOf(Player& player) { return player.State<TAlbum>(u"Illustrated"_s).Album; }

bool Has(Player& player, quint32 type, quint32 piece) {
    switch (type) {
    case TYPE_Beast:
        return player.Pet.ModelID == piece;
    case TYPE_Title:
        return player.Character.TitleId == piece;
    case TYPE_Hero:
        return HasHero(player, piece);
    case TYPE_Wing:
        // The piece isn't looked at: from this level on, he has whichever wings a page asks for.
        return player.Level() >= LEVEL_Wings;
    }
    const auto wears = [&](const THeroRecordPacket& hero) {
        return std::ranges::any_of(hero.Worn, [&](const TWornPacket& worn) { return worn.Piece.IDTemplate == piece; });
    };
    // A piece that is worn isn't in the bag, so both have to be searched.
    return player.Items.Count(piece) > 0 || std::ranges::any_of(player.Heros, wears);
}

// Whatever he has had once stays in the album.
void Collect(Player& player) {
    TIllustratedData& album = AlbumOf(player);
    bool isNew = false;
    for (const auto& [id, page] : TableCells(u"Archive"_s).asKeyValueRange())
        for (const Value& piece : EntriesOf(page[u"SuitId"_s])) {
            if (!Has(player, page[u"Type"_s].toUInt(), piece.ToUInt())) continue;
            auto entry = std::ranges::find(album.IllustratedInfo, id, &TIllustratedEntry::ID);
            // A page gets its entry with its first piece. insert() may move the list's memory, so
            // the iterator it returns is the one to go on with.
            if (entry == album.IllustratedInfo.end()) entry = album.IllustratedInfo.insert(entry, {id, {}});
            // A piece is noted once, which lets the strengthener compare the number of parts with
            // the page's Amount.
            if (entry->Parts.contains(piece.ToUInt())) continue;
            entry->Parts += piece.ToUInt();
            isNew = true;
        }
    if (isNew) player.WorkOut();
}

void Upgrade(Player& player, quint32 kind) {
    const auto& prices = TableCells(u"ArchiveCofig"_s); // the first row: in chapters
    TIllustratedData& album = AlbumOf(player);
    const auto isAhead = [&](const TCells& level) { return level[u"AllExp"_s].toUInt() > album.IllustratedExp; };
    // If no level needs more experience than he has, he is at the top, and nothing is charged.
    if (std::ranges::none_of(TableRows(u"ArchiveUpgrade"_s), isAhead)) throw Refusal{Refusal::Highest};
    // Row 1 is the price in chapters; gold starts at row 2 and goes one further with each upgrade
    // of the day, so the third one uses row 4. When the rows end, so do the day's upgrades.
    const quint32 row = kind == UPGRADE_Gold ? album.GoldUpgradeCount + 2 : 1;
    if (!prices.contains(row)) throw Refusal{Refusal::NoMoreToday};
    const quint32 cost = prices[row][u"Cost"_s].toUInt();
    if (kind == UPGRADE_Gold) {
        player.Pay(BASEINFOINDEX_Gold, cost);
        ++album.GoldUpgradeCount;
    } else {
        // The count is unsigned and would wrap if more were taken than he has.
        if (album.ChapterCount < cost) throw Refusal{Refusal::Failed};
        album.ChapterCount -= cost;
        ++album.ChapterUpgradeCount;
    }
    album.IllustratedExp += prices[row][u"GetExp"_s].toUInt();
    player.WorkOut();
}

void Dissolve(Player& player, quint32 article) {
    for (const auto& page : TableCells(u"Archive"_s)) {
        const auto pieces = EntriesOf(page[u"SuitId"_s]);
        // Pages of beasts, titles, heroes and wings can't be dissolved. The first fitting page
        // sets the value and ends the search.
        if (page[u"Type"_s].toUInt() > TYPE_LastArticle ||
            std::ranges::none_of(pieces, [&](const Value& piece) { return piece.ToUInt() == article; }))
            continue;
        Collect(player); // it has been here
        // Collect comes before this, for once the article is spent it could no longer be entered
        // in the album.
        player.Spend(article);
        AlbumOf(player).ChapterCount += page[u"Resolve"_s].toUInt();
        return;
    }
    throw Refusal{Refusal::Failed};
}
} // namespace

void AnswersIllustrated(GameAnswers& answers) {
    Player::Strengthen(u"Illustrated"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        const TIllustratedData& album = AlbumOf(player);
        // The best bonus among the levels reached, in ten-thousandths: 500 makes the pages count
        // 1.05 times.
        double more = 0;
        for (const auto& level : TableCells(u"ArchiveUpgrade"_s))
            if (level[u"AllExp"_s].toUInt() <= album.IllustratedExp)
                more = std::max(more, level[u"AddAttribute"_s].toDouble());
        QHash<QString, quint32> complete; // by tab
        for (const TIllustratedEntry& entry : album.IllustratedInfo) {
            const auto page = TableCells(u"Archive"_s)[entry.ID];
            if (entry.Parts.size() < page[u"Amount"_s].toLongLong()) continue;
            ++complete[page[u"Type"_s]];
            Player::AddBonuses(values, page[u"AddAttribute"_s], 1 + more / 10000);
        }
        // Sets count by the number of complete pages of their type, without the factor above. They
        // add up: 3 complete pages open both a set for 2 and one for 3.
        for (const auto& set : TableCells(u"ArchiveDizoz"_s))
            if (complete[set[u"Type"_s]] >= set[u"ActivationNum"_s].toUInt())
                Player::AddBonuses(values, set[u"AddAttribute"_s]);
    });
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        Collect(player);
        connection.Every(TIME_Look, u"Illustrated"_s, [&player] { Collect(player); });
    });
    On(answers, IllustratedInfo, [](Player& player) {
        Collect(player);
        return AlbumOf(player);
    });
    On(answers, IllustratedUpgrade, Upgrade);
    On(answers, IllustratedExchange, Dissolve);
}
