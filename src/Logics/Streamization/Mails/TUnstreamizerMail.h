#pragma once

class ByteBuffer;
class TMail;
class TMails;

// Reads mails as the server sends them: their fields, then the attached items.
class TUnstreamizerMail {
public:
    void Unstreamize(ByteBuffer& stream, TMail& mail);
};
class TUnstreamizerMails {
public:
    void Unstreamize(ByteBuffer& stream, TMails& mails); // in place of those that there are
};
