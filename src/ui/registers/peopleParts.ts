import { createRegister } from './createRegister';

/** The profile of the member chosen by `setSelectedMemberId`. */
export const UserProfilePreview = createRegister<{ onClose: () => void }>();
