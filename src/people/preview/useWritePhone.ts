import type { PhoneEntry } from '@/model/fields/phones';
import { addExtension } from '@/ui/phones/addExtension';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';

/**
 * The full number of a colleague, with its extension. Profiles may lack its country: then the number stays as it is, and phones
 * dial it as a local one.
 */
export function useWritePhone() {
  const { getTransformPhone } = usePhoneHook();
  return (phone: PhoneEntry) =>
    phone.phone_country ? getTransformPhone(phone) : addExtension(phone.phone_number, phone.phone_extension);
}
