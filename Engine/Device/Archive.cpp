/*
 * Reads and writes zip archives whose entries are stored or deflated. The constructor finds the
 * end record, reads the list of files it points to and keeps the file open; Read then follows an
 * entry to its local header, unpacks the data and checks size and CRC-32. Pack builds a whole
 * archive in memory. Positions inside the archive count from its own start, and Bytes adds the
 * offset.
 */
#include "Engine/Device/Archive.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>
#include <zlib.h>

#include <cstring>

#include "Engine/Device/Files.h"
namespace Engine {
namespace {
constexpr uint32_t LOCAL = 0x04034b50, CENTRAL = 0x02014b50, END = 0x06054b50;
constexpr int TEXT_NAMES = 1 << 11;  // names are UTF-8

template <class T>
T Number(std::string_view bytes, size_t at) {  // little end first, as this machine has it
  T value;
  std::memcpy(&value, bytes.data() + at, sizeof value);
  return value;
}
struct Writer {
  std::string bytes;
  // The type of the argument decides how many bytes are written, hence the casts at the calls.
  Writer& operator()(auto value) {
    bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
    return *this;
  }
};
}  // namespace

void Archive::Broken(const std::string& why) const { throw ArchiveError(_path + ": " + why); }
std::string Archive::Bytes(int64_t at, size_t size) const {
  struct stat file;
  fstat(_fd, &file);
  // Compared before the buffer is made, so a damaged length can't claim a huge amount of memory.
  if (_offset + at + int64_t(size) > file.st_size) Broken("the file ends too early");
  std::string bytes(size, '\0');
  for (size_t got = 0; got < size;) {
    // pread may give less than asked for, hence the loop. It takes its own position and moves no
    // shared one, so threads don't disturb each other.
    ssize_t n = pread(_fd, bytes.data() + got, size - got, _offset + at + int64_t(got));
    if (n <= 0) Broken("the file ends too early");
    got += size_t(n);
  }
  return bytes;
}

Archive::Archive(const std::string& path, int64_t offset, uint32_t checksum) : _path(path), _offset(offset) {
  _fd = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (_fd < 0) throw FileError("read", path, errno);
  try {
    struct stat s;
    fstat(_fd, &s);
    int64_t size = s.st_size - offset;
    // The end record alone takes 22 bytes.
    if (size < 22) Broken("the file ends too early");
    if (checksum) {
      uLong sum = crc32(0, nullptr, 0);
      // Pieces of 1 MiB keep a large archive from being held in memory whole.
      for (int64_t at = 0; at < size; at += 1 << 20) {
        std::string part = Bytes(at, size_t(std::min<int64_t>(size - at, 1 << 20)));
        sum = crc32(sum, reinterpret_cast<const Bytef*>(part.data()), uInt(part.size()));
      }
      if (sum != checksum) Broken("its content is damaged");
    }
    // 22 bytes of end record plus 65535, the longest comment that may follow it.
    size_t tail = size_t(std::min<int64_t>(size, 65557));
    std::string end = Bytes(size - int64_t(tail), tail);
    size_t at = end.size() - 22;
    // Searched backwards, since the comment after the record has an unknown length.
    while (Number<uint32_t>(end, at) != END)
      if (at-- == 0) Broken("this is no archive");
    auto count = Number<uint16_t>(end, at + 10);
    auto length = Number<uint32_t>(end, at + 12), start = Number<uint32_t>(end, at + 16);
    // Widened first, as the sum of two 32-bit numbers could wrap round and pass.
    if (int64_t(start) + length > size) Broken("its list of files is damaged");
    std::string list = Bytes(start, length);
    for (size_t from = 0; count > 0; --count) {
      // 46 bytes are the fixed part of an entry; name, extra field and comment follow, and `next`
      // steps over all three.
      if (from + 46 > list.size() || Number<uint32_t>(list, from) != CENTRAL)
        Broken("its list of files is damaged");
      size_t name = Number<uint16_t>(list, from + 28);
      size_t next = from + 46 + name + Number<uint16_t>(list, from + 30) + Number<uint16_t>(list, from + 32);
      if (next > list.size()) Broken("its list of files is damaged");
      std::string key = list.substr(from + 46, name);
      // A name that ends in a slash is a folder and has no content.
      if (!key.ends_with('/'))
        _files[key] = {Number<uint32_t>(list, from + 42), Number<uint32_t>(list, from + 20),
                       Number<uint32_t>(list, from + 24), Number<uint32_t>(list, from + 16),
                       Number<uint16_t>(list, from + 10)};
      from = next;
    }
  } catch (...) {
    // The destructor doesn't run when the constructor throws, so the descriptor has to be closed
    // here.
    close(_fd);
    throw;
  }
}
Archive::~Archive() { close(_fd); }

std::vector<std::string> Archive::Names() const {
  std::vector<std::string> names;
  for (auto& [name, file] : _files) names.push_back(name);
  return names;
}
std::string Archive::Read(std::string_view name) const {
  auto it = _files.find(name);
  if (it == _files.end()) Broken("there is no " + std::string(name) + " in it");
  auto& f = it->second;
  std::string header = Bytes(f.at, 30);
  if (Number<uint32_t>(header, 0) != LOCAL) Broken(it->first + " is damaged");
  // The lengths come from the local header because its extra field may differ from the one in the
  // list.
  std::string packed =
      Bytes(f.at + 30 + Number<uint16_t>(header, 26) + Number<uint16_t>(header, 28), f.packed);
  std::string data;
  if (f.method == 0)
    data = std::move(packed);
  else if (f.method == 8) {
    constexpr uint64_t BEST_RATIO = 1032;  // whoever claims more only wants the memory
    // 100 packed bytes may claim at most 101 * 1032 = 104232.
    if (f.size > (packed.size() + 1) * BEST_RATIO) Broken(it->first + " is damaged");
    data.resize(f.size);
    z_stream z{};
    z.next_in = reinterpret_cast<Bytef*>(packed.data());
    z.avail_in = uInt(packed.size());
    z.next_out = reinterpret_cast<Bytef*>(data.data());
    z.avail_out = uInt(data.size());
    // A negative window size means raw deflate data without a zlib header, as zip files have it.
    inflateInit2(&z, -15);
    int result = inflate(&z, Z_FINISH);
    inflateEnd(&z);
    // The stream has to end exactly where the buffer does; a shorter or longer one is damaged.
    if (result != Z_STREAM_END || z.avail_out) Broken(it->first + " is damaged");
  } else
    Broken(it->first + " is packed in an unknown way");
  // Also matters for stored entries, whose two sizes are separate fields.
  if (data.size() != f.size || Checksum(data) != f.checksum) Broken(it->first + " is damaged");
  return data;
}

uint32_t Archive::Checksum(std::string_view data) {
  return uint32_t(crc32_z(0, reinterpret_cast<const Bytef*>(data.data()), data.size()));
}
std::string Archive::Pack(const std::vector<std::pair<std::string, std::string>>& files) {
  Writer out, list;
  for (auto& [name, data] : files) {
    // Room enough for the worst case, so a single call of deflate finishes the stream.
    std::string packed(compressBound(uLong(data.size())) + 16, '\0');
    z_stream z{};
    deflateInit2(&z, 6, Z_DEFLATED, -15, 8, Z_DEFAULT_STRATEGY);
    z.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(data.data()));
    z.avail_in = uInt(data.size());
    z.next_out = reinterpret_cast<Bytef*>(packed.data());
    z.avail_out = uInt(packed.size());
    deflate(&z, Z_FINISH);
    packed.resize(z.total_out);
    deflateEnd(&z);
    // Empty data is stored too, since even an empty deflate stream takes some bytes.
    bool plain = packed.size() >= data.size();  // pictures and recordings are packed already
    const std::string& body = plain ? data : packed;
    uint32_t at = uint32_t(out.bytes.size());
    // The local header and the entry in the list share this run of fields. The date is fixed at 1
    // January 1980, so the time of packing leaves no trace in the bytes.
    auto common = [&](Writer& w) {
      w(uint16_t(20))(uint16_t(TEXT_NAMES))(uint16_t(plain ? 0 : 8))(uint16_t(0))(uint16_t(0x21))(
          Checksum(data))(uint32_t(body.size()))(uint32_t(data.size()))(uint16_t(name.size()))(uint16_t(0));
    };
    out(LOCAL);
    common(out);
    out.bytes += name + body;
    list(CENTRAL)(uint16_t(20));
    common(list);
    // Comment length, disk number and attributes are all 0; `at` leads back to the local header.
    list(uint16_t(0))(uint16_t(0))(uint16_t(0))(uint32_t(0))(at);
    list.bytes += name;
  }
  // The list follows the last file, and the end record tells where it starts.
  uint32_t start = uint32_t(out.bytes.size());
  out.bytes += list.bytes;
  out(END)(uint16_t(0))(uint16_t(0))(uint16_t(files.size()))(uint16_t(files.size()))(
      uint32_t(list.bytes.size()))(start)(uint16_t(0));
  return std::move(out.bytes);
}
}  // namespace Engine
