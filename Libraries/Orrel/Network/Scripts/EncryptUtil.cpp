/*
 * Wraps the engine's AES, Base64 and MD5 functions. Encrypt and Decrypt decode the key and vector
 * from Base64 but take the message as raw bytes. DecryptFile first rebuilds its key from two parts
 * and reads the vector from the head of the data.
 */
#include "Libraries/Orrel/Network/Scripts/EncryptUtil.h"

#include <charconv>

#include "Engine/Data/Cipher.h"
#include "Engine/Data/MessagePack.h"
#include "Engine/Data/Text.h"

using namespace Engine;

std::string EncryptUtil::Encrypt(std::string_view cryptKey, std::string_view cryptIV,
                                 std::string_view message) {
  return EncryptAes(FromBase64(cryptKey), FromBase64(cryptIV), message);
}
std::string EncryptUtil::Decrypt(std::string_view cryptKey, std::string_view cryptIV,
                                 std::string_view message) {
  return DecryptAes(FromBase64(cryptKey), FromBase64(cryptIV), message);
}
std::string EncryptUtil::CreateIV() { return ToBase64(RandomBytes(16)); }
std::string EncryptUtil::ToMD5String(std::string_view str) { return Md5(str); }
std::string EncryptUtil::DecryptFile(std::string_view CK, std::string_view CS, std::string_view raw) {
  auto mask = ToUtf16(CS);
  // An empty mask would make the modulus below zero, an odd length would leave half a hex pair,
  // and shorter data would not hold a whole vector.
  if (mask.empty() || CK.size() % 2 || raw.size() < 16) throw DataError("parts of a file key are missing");
  std::string key;
  for (size_t i = 0; i < CK.size() / 2; ++i) {
    unsigned byte = 0;
    const char* pair = CK.data() + 2 * i;
    // Both characters must be hex digits: parsing "4g" stops after the 4 and raises the error.
    if (std::from_chars(pair, pair + 2, byte, 16).ptr != pair + 2)
      throw DataError("broken part of a file key");
    // The mask repeats when it is shorter than the key, and the low byte of each UTF-16 unit
    // counts. The pair "20" with the mask letter "a" (0x61) gives 0x41, the letter "A". The result
    // is Base64 text, decoded below.
    key += char(byte ^ (mask[i % mask.size()] & 0xff));
  }
  return DecryptAes(FromBase64(key), raw.substr(0, 16), raw.substr(16));
}
