#pragma once

class QKeyEvent;

// The usual virtual-key number of a pressed key: 13 enter, 65 to 90 letters, 222 quote. 0 for what has none.
int KeyCodeOf(const QKeyEvent& event);
