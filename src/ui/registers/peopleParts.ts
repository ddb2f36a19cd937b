import { createRegister } from './createRegister';

/** The profile of the member selected by `setSelectedMemberId`. */
export const UserProfilePreview = createRegister<{ onClose: () => void }>();
