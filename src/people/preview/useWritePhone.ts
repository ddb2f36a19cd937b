import type { PhoneEntry } from '@/model/fields/phones';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';

/** The full number of a colleague. Profiles may lack its country: then it stays as it is, and phones dial it as a local one. */
export function useWritePhone() {
  const { getTransformPhone } = usePhoneHook();
  return (phone: PhoneEntry) => (phone.phone_country ? getTransformPhone(phone) : phone.phone_number);
}
