// Reads a story's script as text, without playing it: for the logs of the modes.
#pragma once
#include <string>
#include <vector>

namespace AdvScriptText {
std::vector<std::string> MainLines(const std::string& script);  // all below "---Main"
std::vector<std::string> Words(const std::string& commandLine);
std::string SpeakerOf(const std::string& focusLine);  // her alias, if she has one
std::string ColourSpeakers(const std::string& log);   // of a log: the lines that begin with "◆"
}  // namespace AdvScriptText
