/** The text styles of both themes. Sizes and line heights are in pixels. */
export const textStyle = {
  family: {
    regular: 'SFProText-Regular',
    medium: 'SFProText-Medium',
    bold: 'SFProText-Bold',
  },
  extraSmall: { size: 12, lineHeight: 16, weight: '400' },
  small: { size: 14, lineHeight: 20, weight: '500' },
  medium: { size: 16, lineHeight: 22, weight: '600' },
  normal: { size: 18, lineHeight: 22, weight: '600' },
  large: { size: 20, lineHeight: 24, weight: '700' },
  extraLarge: { size: 24, lineHeight: 28, weight: 'bold' },
  title: { size: 32, lineHeight: 40, weight: 'bold' },
} as const;
