// Stored files. A file is replaced whole or not at all, whatever happens meanwhile; failures say what and
// why.
#pragma once
#include "Engine/Core/Task.h"

namespace Engine {
struct FileError : std::runtime_error {
  enum Kind { MISSING, DENIED, FULL, OTHER } kind;
  std::string path;
  FileError(const std::string& doing, std::string path, int error);  // error: errno
};

// The folder of everything that the program keeps, ending in "/" (--data DIR). Made on first use.
const std::string& DataFolder();
void SetDataFolder(std::string folder);

// The folder that holds the content delivered with the program, ending in "/": the nearest one at or above
// the program that has a Sample/Content.
const std::string& ProgramFolder();

std::string ReadFile(const std::string& path);
// Written beside its place, flushed to the disk and renamed: a crash leaves the old file or the new one.
// Missing folders are made.
void WriteFile(const std::string& path, std::string_view data);
Task<std::string> ReadFileAsync(std::string path, Token token = {});
Task<> WriteFileAsync(std::string path, std::string data, Token token = {});
bool FileExists(const std::string& path);
void RemoveFile(const std::string& path);  // none there: nothing happens
// Puts a finished file in its place, over an older one, and makes that last.
void MoveFile(const std::string& from, const std::string& to);
}  // namespace Engine
