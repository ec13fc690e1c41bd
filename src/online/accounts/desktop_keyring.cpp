/*
 * Keeps secrets in the desktop's keyring through libsecret, which is loaded at run time so that
 * the program also starts where it isn't installed. Without it, storing, removing and cancelling
 * do nothing and Find() gives an empty text. The calls block until the keyring has answered and
 * share one cancellable, so Cancel() has to come from another thread.
 */
#include "online/accounts/desktop_keyring.h"

#include <dlfcn.h>
#include <libsecret/secret.h>

#include "base/format.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace {

// Entries are found again by this name and both attributes, so a change to any of them loses sight
// of what is already stored. The folder keeps installations with different data apart.
const SecretSchema schema{
    .name = "vellmoor.Login",
    .flags = SECRET_SCHEMA_NONE,
    .attributes = {{"entry", SECRET_SCHEMA_ATTRIBUTE_STRING}, {"folder", SECRET_SCHEMA_ATTRIBUTE_STRING}},
};

}  // namespace

struct DesktopKeyring::Library {
    static std::unique_ptr<Library> Load() {
        void* file = dlopen("libsecret-1.so.0", RTLD_NOW | RTLD_LOCAL);  // stays, for it can't be unloaded
        return file == nullptr ? nullptr : std::make_unique<Library>(file);
    }
    explicit Library(void* file) : file(file) {}

    template <class Function>
    Function Find(const char* name) const {
        // Looking up a name through a handle also searches the libraries it depends on, which is
        // how the g_ functions are found.
        if (void* found = dlsym(file, name)) return reinterpret_cast<Function>(found);
        throw Error(std::string("libsecret lacks ") + name);
    }
    // Tells why the call failed, if it did.
    void Check(GError* error) const {
        if (error == nullptr) return;
        engine::Log(Format("the desktop keeps no secrets: {0}", {error->message}));
        // Only after logging, because the message belongs to the error.
        freeError(error);
    }

    // Has to stay the first member: the initializers below call Find(), which reads it.
    void* const file;
    decltype(&secret_password_store_sync) const store = Find<decltype(store)>("secret_password_store_sync");
    decltype(&secret_password_lookup_sync) const lookup =
        Find<decltype(lookup)>("secret_password_lookup_sync");
    decltype(&secret_password_clear_sync) const clear = Find<decltype(clear)>("secret_password_clear_sync");
    decltype(&secret_password_free) const free = Find<decltype(free)>("secret_password_free");
    decltype(&g_error_free) const freeError = Find<decltype(freeError)>("g_error_free");
    decltype(&g_cancellable_cancel) const cancel = Find<decltype(cancel)>("g_cancellable_cancel");
    GCancellable* const calls = Find<decltype(&g_cancellable_new)>("g_cancellable_new")();
};

DesktopKeyring::DesktopKeyring() : library_(Library::Load()), folder_(engine::DataFolder()) {}
// Defined here because Library is complete only in this file.
DesktopKeyring::~DesktopKeyring() = default;

void DesktopKeyring::Store(const std::string& name, const std::string& secret) {
    if (!library_) return;
    GError* error = nullptr;
    // The attributes are pairs of name and value that a null pointer must close; the compiler
    // doesn't check them against the schema.
    library_->store(&schema, SECRET_COLLECTION_DEFAULT, ("Vellmoor " + name).c_str(), secret.c_str(),
                    library_->calls, &error, "entry", name.c_str(), "folder", folder_.c_str(), nullptr);
    library_->Check(error);
}

void DesktopKeyring::Remove(const std::string& name) {
    if (!library_) return;
    GError* error = nullptr;
    library_->clear(&schema, library_->calls, &error, "entry", name.c_str(), "folder", folder_.c_str(),
                    nullptr);
    library_->Check(error);
}

std::string DesktopKeyring::Find(const std::string& name) {
    if (!library_) return "";
    GError* error = nullptr;
    char* found = library_->lookup(&schema, library_->calls, &error, "entry", name.c_str(), "folder",
                                   folder_.c_str(), nullptr);
    library_->Check(error);
    // Null means that there is no such entry or that the call failed, and only a failure is
    // logged. The text is copied before libsecret's own free, which accepts null.
    std::string secret = found == nullptr ? "" : found;
    library_->free(found);
    return secret;
}

void DesktopKeyring::Cancel() {
    // A cancellable stays cancelled until it is reset, which doesn't happen here, so later calls
    // on this object fail as well.
    if (library_) library_->cancel(library_->calls);
}

}  // namespace Vellmoor
