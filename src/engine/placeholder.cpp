namespace Vellmoor {}
