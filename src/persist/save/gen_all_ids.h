// Gives every record of a save tree an id of its own, before the tree is written or submitted: a parent names
// its children by their ids. Two records with one id would hide each other, so the second gets a new one.
#pragma once

namespace Vellmoor {

class Saveable;

void GenAllIDs(Saveable& root);

}  // namespace Vellmoor
