/*
 * Describes the password requirements as data, each with a name that serves as a key, a label to
 * translate and a test of its own.
 */
import { isNumberOrSpecial, isUpperLower } from '@/utils/validators';

const StrengthName = {
  isLength: 'isLength',
  isUpperLowerCase: 'isUpperLowerCase',
  isNumber: 'isNumber',
} as const;
/**
 * Derived from the object above, so a new name is added in one place.
 */
type StrengthName = (typeof StrengthName)[keyof typeof StrengthName];

export interface StrengthType {
  name: StrengthName;
  /** A translation key. */
  label: string;
  isMet: (password: string) => boolean;
}

/** The requirements for a password. */
export const strengthTypeList: readonly StrengthType[] = [
  {
    name: StrengthName.isLength,
    label: 'user-password.strength.validate-length',
    // The length is in UTF-16 units; an emoji counts as two or more.
    isMet: (password) => password.length >= 8,
  },
  {
    name: StrengthName.isUpperLowerCase,
    label: 'user-password.strength.validate-letters',
    isMet: isUpperLower,
  },
  { name: StrengthName.isNumber, label: 'user-password.strength.validate-number', isMet: isNumberOrSpecial },
];
