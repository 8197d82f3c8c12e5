#pragma once

class ByteBuffer;
class TMail;
class TMails;
struct TMailLetter;

// Reads mails as the server sends them: their fields, then the attached items.
class TUnstreamizerMail {
public:
    void Unstreamize(ByteBuffer& stream, TMail& mail);
    void Fill(const TMailLetter& letter, TMail& mail);
};
class TUnstreamizerMails {
public:
    void Unstreamize(ByteBuffer& stream, TMails& mails); // in place of those that there are
};
