/*
 * Opens the one database that all parts of the server share and hands over the script for its
 * tables; the lock in DataFile lets one thread at a time use the connection.
 */
#include "server/data/data_file.h"

namespace Vellmoor::server {

namespace {

constexpr const char* tables = R"(
PRAGMA foreign_keys = ON;
CREATE TABLE IF NOT EXISTS own_key (document TEXT NOT NULL);
CREATE TABLE IF NOT EXISTS accounts (
    id INTEGER PRIMARY KEY,
    name TEXT NOT NULL UNIQUE,
    password TEXT NOT NULL,
    login_token TEXT NOT NULL DEFAULT '',
    data_token TEXT NOT NULL);
-- A role's id never comes back, so that a late save can't reach the role that took its slot.
CREATE TABLE IF NOT EXISTS roles (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL REFERENCES accounts,
    slot INTEGER NOT NULL,
    name TEXT NOT NULL,
    UNIQUE (account, slot));
CREATE TABLE IF NOT EXISTS role_values (
    role INTEGER NOT NULL REFERENCES roles ON DELETE CASCADE,
    save TEXT NOT NULL,
    attribute TEXT NOT NULL,
    value TEXT NOT NULL,
    PRIMARY KEY (role, save, attribute)) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS saves (
    account INTEGER NOT NULL REFERENCES accounts,
    kind INTEGER NOT NULL,
    path TEXT NOT NULL,
    text TEXT NOT NULL,
    PRIMARY KEY (account, kind, path));
)";

}  // namespace

DataFile::DataFile(const std::string& path)
    : file_(engine::OpenSqlFile(path, tables)), outlives_(path != none) {}

}  // namespace Vellmoor::server
