/*
 * Leads newcomers from a first handshake to a place in a room, with all state behind one lock. A
 * handshake is answered at once by a link that is then thrown away, and only a Guest is kept. When
 * data comes back for that session from the same client, LetIn builds the link again, and from
 * then on TakeData passes messages to the room's logic. Update lets the logics send, removes links
 * that have ended, and then ends rooms and forgets guests. The private methods expect their caller
 * to hold the lock.
 */
#include "server/rooms/rooms.h"

#include <openssl/rand.h>

#include "engine/platform/log.h"
#include "rdt/rooms/room_setups.h"

namespace Vellmoor::server {

namespace {

constexpr size_t mostRooms = 32, mostLinks = 256;
constexpr size_t mostGuests = 1 << 15;  // half of all sessions; some MB
constexpr int32_t mostUsersOfARoom = 4;
constexpr int64_t longestLife = 600'000;  // ms

// That nobody can guess.
template <class Number>
Number Drawn() {
    // The bytes are written straight into the number, so Number has to be a plain integer type. A
    // failure throws, since a 0 could be guessed.
    Number number = 0;
    if (RAND_bytes(reinterpret_cast<unsigned char*>(&number), sizeof(number)) != 1)
        throw Error("the system has no random numbers");
    return number;
}

}  // namespace

// `end` is a time of the rooms' clock. `users` counts the visits that have a logic, and `wasUsed`
// keeps a new room, which is empty as well, from being ended before anybody has come.
struct Rooms::Room {
    GameService::Room facts;
    std::string setup;
    int64_t end;
    int32_t users = 0;
    bool wasUsed = false;
};

// Keeps what LetIn needs to repeat the first answer exactly: the client's handshake as it came,
// and what was said to it. `since` lets ForgetGuests tell how old it is.
struct Rooms::Guest {
    Peer client;
    uint8_t clientSession;
    uint32_t roomKey;
    std::string hello;
    HandShakeAnswer answer;
    int64_t since;
};

struct Rooms::Visit {
    std::unique_ptr<RoomLink> link;
    uint32_t roomKey;
    std::unique_ptr<RoomLogic> logic;  // none for whoever is only there to hear that he isn't wanted
};

Rooms::Rooms(RoomLink::Clock clock, SendDatagram send, std::string folder)
    : clock_(std::move(clock)), send_(std::move(send)), folder_(std::move(folder)) {}

Rooms::~Rooms() = default;

GameService::CreateRoomResponse Rooms::Create(const GameService::CreateRoomBasic& request) {
    std::lock_guard guard(lock_);
    GameService::CreateRoomResponse response;
    response.CurrentRoomCount = static_cast<int32_t>(rooms_.size());
    try {
        if (!request.IsValid()) throw FormatError("房间的要求不完整");
        if (rooms_.size() >= mostRooms) throw Error("房间已满，请稍后再试");
        // The logic is built just to see whether it can be, and dropped; LetIn makes one for each
        // visitor from the same setup.
        RoomLogic::Make(request.RoomLogicPK, request.RoomLogicSetupData, folder_);  // or refuses it now
    } catch (const Error& error) {
        response.ErrorMsg = error.what();
        return response;
    }
    auto key = Drawn<uint32_t>();
    while (rooms_.contains(key)) key = Drawn<uint32_t>();
    auto& room = rooms_[key];
    room.facts.Id = ++lastId_;
    room.facts.RoomLogicPK = request.RoomLogicPK;
    room.facts.Name = request.Name;
    room.facts.MaxUserCount = std::min(request.MaxUserCount, mostUsersOfARoom);
    // A request for 900,000 ms gets 600,000; a negative one gets 0, and the next Update ends that
    // room.
    room.facts.ExpireMS = static_cast<int32_t>(std::clamp<int64_t>(request.ExpireMS, 0, longestLife));
    room.facts.RoomEndPoint.RoomKey = key;
    room.setup = request.RoomLogicSetupData;
    room.end = clock_() + room.facts.ExpireMS;
    response.RoomInfo = room.facts;
    response.Success = true;
    // The count was taken before this room was added: with 3 rooms there, the answer says 4.
    ++response.CurrentRoomCount;
    return response;
}

std::vector<GameService::Room> Rooms::List(std::string_view roomLogicPK) {
    std::lock_guard guard(lock_);
    std::vector<GameService::Room> found;
    for (const auto& [key, room] : rooms_) {
        if (room.facts.RoomLogicPK != roomLogicPK) continue;
        found.push_back(room.facts);
        // The names are mere numbers: two users appear as "1" and "2".
        for (int32_t user = 1; user <= room.users; ++user)
            found.back().Users.emplace_back(std::to_string(user));
    }
    return found;
}

void Rooms::Take(const Peer& from, std::string datagram) {
    std::lock_guard guard(lock_);
    auto type = DataPackUtils::UnPackUDPData(datagram);
    if (type == UDPDataTypeTag::PING) return TakePing(from, datagram);
    auto data = type ? DataPackUtils::UnPackDecryptedUDPData2RDTDownData(datagram) : std::nullopt;
    if (!data) return;
    // Session 0 stands for a client that has none yet, which is why FreeSession never gives it
    // out.
    if (data->remoteSessionID == 0) return TakeHandShake(from, data->localSessionID, data->segments);
    TakeData(from, *data);
}

// A ping names who gets the answer, so anybody could aim the server at others: only those who are in a room
// get one, and only if they have asked themselves.
void Rooms::TakePing(const Peer& from, std::string& datagram) {
    // Turns the datagram itself into the answer, and returns the place that the ping names.
    auto reply = DataPackUtils::ConvertDecrypedPingUDP2Pong(datagram, Drawn<uint8_t>());
    if (!reply) return;
    auto to = Peer::Of(*reply);
    bool isInside = std::any_of(links_.begin(), links_.end(),
                                [&](const auto& entry) { return entry.second.link->GetEnds().client == to; });
    // Only the hosts are compared here, so a client may ask from another port than the one the
    // answer goes to.
    if (isInside && to.host == from.host) send_(to, datagram);
}

// Each handshake gets an answer of its own, by a new session. The client goes on with the first that it
// hears.
void Rooms::TakeHandShake(const Peer& from, uint8_t clientSession, std::string_view segments) {
    auto handShake = DataPackUtils::TryUnpackFirstHandShake(segments);
    auto key =
        handShake ? RoomClientHandShakeData::RoomKeyIn(handShake->data.appHandShakeData) : std::nullopt;
    if (!key) return;
    auto refusal = RefusalOf(*key);
    Guest guest{
        from,    clientSession, *key, std::string(segments), {refusal.empty(), from.ToText(), refusal},
        clock_()};
    auto session = FreeSession();
    // This link lives for one statement: it sends the answer and is gone, so a handshake costs no
    // more than its Guest.
    RoomLink({from, clientSession, session}, clock_, send_).Answer(segments, guest.answer);

    guests_.emplace(session, std::move(guest));
    oldestGuests_.push_back(session);
    // The 32,769th guest pushes out the oldest. If that one has been let in meanwhile, erase finds
    // nothing and only the queue gets shorter.
    if (oldestGuests_.size() <= mostGuests) return;
    guests_.erase(oldestGuests_.front());
    oldestGuests_.pop_front();
}

// Empty when there is a place.
std::string Rooms::RefusalOf(uint32_t roomKey) const {
    auto room = rooms_.find(roomKey);
    if (room == rooms_.end()) return "没有这个房间";
    return room->second.users >= room->second.facts.MaxUserCount ? "房间已满" : "";
}

// Looks in both maps, since a session keeps its number when a guest becomes a visitor. With at
// most 32,768 guests and 256 links about half of the numbers stay free, so the loop soon finds
// one.
uint16_t Rooms::FreeSession() const {
    auto session = Drawn<uint16_t>();
    while (session == 0 || links_.contains(session) || guests_.contains(session)) session = Drawn<uint16_t>();
    return session;
}

// Only who has heard the server knows his session.
void Rooms::TakeData(const Peer& from, const DataPackUtils::RDTDownData& data) {
    // The session alone isn't enough: address, port and the client's own session have to fit, too.
    auto isHe = [&](const Peer& client, uint8_t session) {
        return client == from && session == data.localSessionID;
    };
    auto session = data.remoteSessionID;
    if (auto guest = guests_.find(session); guest != guests_.end()) {
        if (!isHe(guest->second.client, guest->second.clientSession) || !LetIn(session, guest->second))
            return;
        // Comes after LetIn, which still reads from the guest. If LetIn finds no place he stays a
        // guest, and his next datagram tries again. Otherwise this same datagram goes on to the
        // new link below.
        guests_.erase(guest);
    }
    auto found = links_.find(session);
    if (found == links_.end()) return;
    auto& [link, roomKey, logic] = found->second;
    if (!isHe(link->GetEnds().client, link->GetEnds().clientSession)) return;
    try {
        link->Take(data, [&](std::string_view message) {
            if (logic) logic->Hear(*link, message);
        });
    } catch (const std::exception& error) {
        engine::LogWarning(from.ToText() + " is sent out of its room: " + error.what());
        // Invalidates link, roomKey and logic, so nothing may use them after this.
        Leave(found);
    }
}

// False when there are too many already.
bool Rooms::LetIn(uint16_t session, const Guest& guest) {
    if (links_.size() >= mostLinks) return false;
    // What was said to him needn't be said again.
    auto send = [this, isSilent = true](const Peer& to, std::string_view datagram) mutable {
        if (!std::exchange(isSilent, false)) send_(to, datagram);
    };
    auto link =
        std::make_unique<RoomLink>(RoomLink::Ends{guest.client, guest.clientSession, session}, clock_, send);
    link->Answer(guest.hello, guest.answer);
    Visit visit{std::move(link), guest.roomKey, nullptr};
    // Asked again, because a handshake reserves no place: two guests may both have been accepted
    // for the last one, and the first to send data gets it.
    if (guest.answer.isAccepted && RefusalOf(guest.roomKey).empty()) {
        auto& room = rooms_.at(guest.roomKey);
        // Made before the user is counted, so an error here leaves the room's numbers as they
        // were.
        visit.logic = RoomLogic::Make(room.facts.RoomLogicPK, room.setup, folder_);
        ++room.users;
        room.wasUsed = true;
    } else {
        visit.link->TakeLittle();
        if (guest.answer.isAccepted) visit.link->Close();  // somebody else was quicker
    }
    links_.emplace(session, std::move(visit));
    return true;
}

Rooms::Links::iterator Rooms::Leave(Links::iterator place) {
    auto room = rooms_.find(place->second.roomKey);
    // A visit without logic was never counted, and the room may have ended before its visitors
    // left.
    if (place->second.logic && room != rooms_.end()) --room->second.users;
    return links_.erase(place);
}

void Rooms::Update() {
    std::lock_guard guard(lock_);
    int64_t now = clock_();
    for (auto place = links_.begin(); place != links_.end();) {
        auto& [link, roomKey, logic] = place->second;
        bool stays = engine::Guarded("a room", [&] {
            // A closing link gets no more from its logic, but still needs Update to bring its last
            // records across.
            if (logic && !link->IsClosing()) logic->Go(*link, now);
            link->Update();
        });
        place = stays && !link->HasEnded() ? std::next(place) : Leave(place);
    }
    // After the loop, so that a room whose last visitor has just left ends in the same round.
    EndRooms(now);
    ForgetGuests(now);
}

void Rooms::ForgetGuests(int64_t now) {
    int64_t patience = RDTGlobalOptions::MaxTimeNoData.count();
    while (!oldestGuests_.empty()) {
        auto guest = guests_.find(oldestGuests_.front());
        // Guests stand in the order in which they came, so the first one who is still fresh ends
        // the search. Sessions that have no guest any more are just taken off the queue.
        if (guest != guests_.end() && now - guest->second.since <= patience) return;
        if (guest != guests_.end()) guests_.erase(guest);
        oldestGuests_.pop_front();
    }
}

// Those whose time is over, and those whose visitors have left.
void Rooms::EndRooms(int64_t now) {
    std::erase_if(rooms_, [&](const auto& entry) {
        const auto& room = entry.second;
        return now >= room.end || (room.wasUsed && room.users == 0);
    });
    for (auto& [session, visit] : links_) {
        // Runs again in each round until the link is gone, which does no harm, as Close acts once.
        if (visit.logic && !rooms_.contains(visit.roomKey)) visit.link->Close();
    }
}

int64_t Rooms::NextUpdate() {
    std::lock_guard guard(lock_);
    constexpr int64_t longestPause = 1000;
    // Without any link it still asks for an update within a second, so that rooms and guests end
    // in time.
    int64_t next = clock_() + longestPause;
    for (const auto& [session, visit] : links_) next = std::min(next, visit.link->NextUpdate());
    return next;
}

Rooms::Counts Rooms::Count() {
    std::lock_guard guard(lock_);
    return {rooms_.size(), links_.size(), guests_.size()};
}

uint32_t Rooms::LargestDatagramOf(uint16_t session) {
    std::lock_guard guard(lock_);
    auto found = links_.find(session);
    return found == links_.end() ? 0 : found->second.link->Engine().UDPMTU();
}

}  // namespace Vellmoor::server
