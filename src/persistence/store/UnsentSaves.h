#pragma once

#include <string>

/// Remembers which bodies of a slot were replaced by a save that the cloud has not answered yet.
///
/// When the game is killed between a slot's file and its cloud copy, the two differ, though no other device has had a
/// hand in it. This tells such a copy from one that the player has to be asked about. If the note is lost, the player
/// is merely asked, so a failure to keep it is no failure of the save.
namespace bwk::UnsentSaves {

/// The slot's file is about to be overwritten.
void noteReplacing(const std::string& key);
/// The cloud has answered the write of this body, for better or worse.
void noteAnswered(const std::string& key, const std::string& body);

/// Whether the cloud's copy is an earlier save of this device, which an interrupted save was to replace.
bool wasReplaced(const std::string& key, const std::string& cloudBody);

} // namespace bwk::UnsentSaves
