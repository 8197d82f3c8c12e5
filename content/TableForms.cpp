#include "content/Tables.h"

const QHash<QString, TRowForm>& TableForms() {
    static const QHash<QString, TRowForm> forms = {};
    return forms;
}
