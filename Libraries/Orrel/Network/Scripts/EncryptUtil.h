// The ciphers and digests that the game server and enciphered content use. Keys and initialisation vectors
// are Base64 texts. What cannot be deciphered is an Engine::DataError.
#pragma once
#include <string>
#include <string_view>

struct EncryptUtil {
  static std::string Encrypt(std::string_view cryptKey, std::string_view cryptIV, std::string_view message);
  static std::string Decrypt(std::string_view cryptKey, std::string_view cryptIV, std::string_view message);
  static std::string CreateIV();
  static std::string ToMD5String(std::string_view str);
  // A file whose key the server sends in two parts: 16 bytes of initialisation vector, then the enciphered
  // text.
  static std::string DecryptFile(std::string_view CK, std::string_view CS, std::string_view raw);
};
