#pragma once

#include <string>

/// A few small values kept in the data folder. Every change is stored at once; a failure to store it is logged.
/// A key that is missing, or holds another kind of value, gives the fallback.
namespace bwk::Preferences {

int getInt(const std::string& key, int fallback = 0);
std::string getString(const std::string& key, const std::string& fallback = {});

void setInt(const std::string& key, int value);
void setString(const std::string& key, const std::string& value);

bool has(const std::string& key);
void remove(const std::string& key);
void removeAll();

} // namespace bwk::Preferences
