import { type AccentName, normalizeAccent, type SchemeName } from '../theme/theme';

/** What the gallery shows, kept in its address so that a view can be reloaded, linked to and photographed. */
export type GalleryView = {
  section: string;
  scheme: SchemeName;
  accent: AccentName;
  largeText: boolean;
  longWords: boolean;
  narrow: boolean;
};

export const readGalleryView = (query: string): GalleryView => {
  const values = new URLSearchParams(query);
  return {
    section: values.get('section') ?? '',
    scheme: values.get('scheme') === 'dark' ? 'dark' : 'light',
    accent: normalizeAccent(values.get('accent')),
    largeText: values.has('largeText'),
    longWords: values.has('longWords'),
    narrow: values.has('narrow'),
  };
};

export const galleryQuery = (view: GalleryView) => {
  const shown = Object.entries(view).filter(([, value]) => value);
  return `?${new URLSearchParams(shown.map(([name, value]) => [name, value === true ? '' : String(value)]))}`;
};
