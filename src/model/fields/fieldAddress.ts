// A part of a compound field is addressed by the field's slug, a full stop and its own slug.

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
