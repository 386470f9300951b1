#pragma once

// Private to the engine: the conversions between the game's UTF-8 and Qt's strings.

#include <QString>
#include <QStringList>

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

inline QString toQt(std::string_view text) {
    return QString::fromUtf8(QByteArrayView(text));
}

inline QByteArray toBytes(std::string_view bytes) {
    return QByteArrayView(bytes).toByteArray();
}

inline std::string fromQt(const QString& text) {
    return text.toStdString();
}

inline std::vector<std::string> fromQt(const QStringList& texts) {
    std::vector<std::string> converted;
    for (const QString& text : texts)
        converted.push_back(fromQt(text));
    return converted;
}

} // namespace bwk
