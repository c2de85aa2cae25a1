// Many files in one: a zip file, which any common tool makes and opens.
#pragma once
#include <cstdint>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
struct ArchiveError : std::runtime_error {
  using runtime_error::runtime_error;
};

// May be used by several threads at once. The file can be deleted meanwhile.
class Archive {
 public:
  // `offset`: so many bytes of other content stand before it. With a checksum (CRC-32 of the archive) the
  // whole file is compared with it first. An ArchiveError says what is wrong.
  explicit Archive(const std::string& path, int64_t offset = 0, uint32_t checksum = 0);
  ~Archive();
  Archive(const Archive&) = delete;

  bool Has(std::string_view name) const { return _files.find(name) != _files.end(); }
  std::vector<std::string> Names() const;
  std::string Read(std::string_view name) const;  // damaged content is an error

  static std::string Pack(const std::vector<std::pair<std::string, std::string>>& files);
  static uint32_t Checksum(std::string_view data);

 private:
  struct File {
    int64_t at;  // of its local header
    uint32_t packed, size, checksum;
    int method;
  };
  std::string Bytes(int64_t at, size_t size) const;
  [[noreturn]] void Broken(const std::string& why) const;
  std::string _path;
  int _fd = -1;
  int64_t _offset;
  std::map<std::string, File, std::less<>> _files;
};
}  // namespace Engine
