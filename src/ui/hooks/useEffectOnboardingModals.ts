import { useLayoutEffect, useState } from 'react';
import type { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { OnboardingStorages } from '@/stores/LocalStorageStore';
import { useStores } from '@/stores/useStores';

/** Whether to show that onboarding modal: once, until it is dismissed. */
export function useEffectOnboardingModals(modalType: OnboardingModalTypes) {
  const { localStorageStore } = useStores();
  const [isHidden, setIsHidden] = useState(false);
  const wasDismissed = localStorageStore.localOnboardingModalStorage[modalType];

  // Depends on the single flag, because loading creates a new object of flags each time.
  useLayoutEffect(() => {
    if (wasDismissed !== false) {
      void localStorageStore.loadOnboardingStorage(OnboardingStorages.OnboardingModals);
    }
  }, [wasDismissed, localStorageStore]);

  return {
    isOnboardingModalVisible: wasDismissed === false && !isHidden,
    toggleOnboardingModal: (isVisible: boolean) => setIsHidden(!isVisible),
  };
}
