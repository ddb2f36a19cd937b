// The address of a part of a compound field: the field's slug, a dot and the part's slug.

export function isNestedFieldBySlug(slug: string): boolean {
  return slug.includes('.');
}

export function extractParentSlug(slug: string): string {
  return slug.split('.', 1)[0] ?? '';
}

export function extractNestedSlug(slug: string): string | undefined {
  return slug.split('.', 2)[1];
}

export function nestedFieldAddress(parentSlug: string, slug: string): string {
  return `${parentSlug}.${slug}`;
}
