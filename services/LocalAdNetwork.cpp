#include "services/LocalAdNetwork.h"

void LocalAdNetwork::Show(const AdUnit&, std::shared_ptr<AdShow> show) {
    standIns.Answer("ad-shows", [this, show](bool well) {
        if (!well) return show->Fail();
        if (!show->Open()) return;
        isOpen = true;
        auto earn = [show](bool earned) { if (earned) show->Earn(); };
        showCard([this, earn] { standIns.Answer("ad-rewards", earn); }, [this] { isOpen = false; });
    });
}
