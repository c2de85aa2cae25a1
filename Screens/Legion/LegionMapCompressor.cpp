/*
 * Packing runs gzip first and Base64 second, and unpacking undoes them in reverse.
 */
#include "Screens/Legion/LegionMapCompressor.h"

#include "Engine/Data/Cipher.h"
#include "Engine/Data/Json.h"

using namespace Engine;

std::string LegionMapCompressor::Decompress(std::string_view base64gzip) {
  std::string json = Gunzip(FromBase64(base64gzip));
  // The limit counts unpacked bytes, and exactly 2097152 still pass.
  if (json.size() > MAX_PIECE_BYTES) throw DataError("a piece of the tour's map is too long");
  return json;
}
std::string LegionMapCompressor::Compress(std::string_view mapJson) { return ToBase64(Gzip(mapJson)); }
