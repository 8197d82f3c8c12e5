/*
 * Lists the columns of the album, emblem and ring tables and registers their classes. Emblem and
 * ring attributes are parsed while the row is read, so a bad cell fails there; the album's own
 * cells are parsed when a getter first asks for them.
 */
#include "Logics/DatebaseVO/VO/AlbumRows.h"

#include "Logics/DatebaseVO/TRowClasses.h"

void TArchive::Fields(FieldVisitor& v) {
    v("Name", Name)("Icon", Icon)("SuitId", SuitId)("Type", Type)("Amount", Amount)("Resolve", Resolve);
    v("AddAttribute", AddAttribute);
}

void TArchiveCofig::Fields(FieldVisitor& v) { v("Time", Time)("Type", Type)("Cost", Cost)("GetExp", GetExp); }

void TArchiveDizoz::Fields(FieldVisitor& v) {
    v("ActivationNum", ActivationNum)("Type", Type)("Formation", Formation)("AddAttribute", AddAttribute);
}

void TArchiveUpgrade::Fields(FieldVisitor& v) {
    // AddAttribute is a number here, unlike the text of that name in the other classes.
    v("Level", Level)("NeedExp", NeedExp)("AllExp", AllExp)("AddAttribute", AddAttribute);
}

void TEmblem::Fields(FieldVisitor& v) {
    v("Type", Type)("Name", Name)("Unlockcondition", Unlockcondition)("UnlockType", UnlockType)("Tips", Tips);
    v("Imageid", Imageid)("Error", Error)("AddAttribute", AddAttribute);
}

// An empty cell gives an empty list. Broken JSON, or JSON that is no list, throws and the row
// counts as broken.
void TEmblem::Derive() { AddAttributes = Cells::List(AddAttribute); }

void TEmblemRing::Fields(FieldVisitor& v) {
    v("Class", Class)("Classlevel", Classlevel)("NeedExp", NeedExp)("AllExp", AllExp)("Porperty", Porperty);
    v("Resource", Resource);
}

void TEmblemRing::Derive() { Porperties = Cells::List(Porperty); }

void FeatureAlbumRows(TFeatures& features) {
    AddRows<TArchive, TArchiveCofig, TArchiveDizoz, TArchiveUpgrade, TEmblem, TEmblemRing>(features);
}
