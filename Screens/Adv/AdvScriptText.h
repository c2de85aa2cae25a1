// Reads a story's script as text, without playing it: for the logs of the modes.
#pragma once
#include <string>
#include <vector>

namespace AdvScriptText {
std::vector<std::string> MainLines(const std::string& script);  // all below "---Main"
std::vector<std::string> Words(const std::string& commandLine);
std::string SpeakerOf(const std::string& focusLine);  // her alias, if she has one
std::string ColourSpeakers(
    const std::string& log);  // in a log, where they stand in lines of their own after "◆"
}  // namespace AdvScriptText
