// Codes, digests and ciphers for bytes. What cannot be read back is a DataError.
#pragma once
#include <string>
#include <string_view>

namespace Engine {

std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);  // blanks and line breaks are allowed
std::string ToHex(std::string_view bytes);      // lower case
std::string Md5(std::string_view bytes);        // in hexadecimal digits
std::string Sha256(std::string_view bytes);
std::string RandomBytes(size_t count);  // that nobody can guess
std::string Gzip(std::string_view bytes);
std::string Gunzip(std::string_view bytes);

// AES in CBC mode with PKCS#7 padding, for keys of 16, 24 and 32 bytes.
std::string EncryptAes(std::string_view key, std::string_view iv, std::string_view bytes);
std::string DecryptAes(std::string_view key, std::string_view iv, std::string_view bytes);

}  // namespace Engine
