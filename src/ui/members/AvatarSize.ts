export const AvatarSize = { xs: 20, s: 24, m: 28, l: 32, xl: 40, xxl: 76 } as const;
export type AvatarSize = (typeof AvatarSize)[keyof typeof AvatarSize];

export const AvatarIconSize: Record<AvatarSize, number> = { 20: 10, 24: 12, 28: 13, 32: 15, 40: 19, 76: 34 };
export const AvatarTextSize: Record<AvatarSize, number> = { 20: 8, 24: 10, 28: 12, 32: 14, 40: 16, 76: 24 };
