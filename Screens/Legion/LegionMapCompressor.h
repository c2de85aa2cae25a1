// A piece of the tour's map as it travels: the Base64 text of gzip-compressed JSON.
#pragma once
#include <string>
#include <string_view>

struct LegionMapCompressor {
  static constexpr size_t MAX_PIECE_BYTES = 2097152;           // of the JSON
  static std::string Decompress(std::string_view base64gzip);  // a DataError when broken or too long
  static std::string Compress(std::string_view mapJson);
};
