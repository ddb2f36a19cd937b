export { FlashList, type FlashListRef } from '@shopify/flash-list';
