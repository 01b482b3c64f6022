import { useEffect, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '../dialogs/DialogHost';
import { ToastProvider } from '../dialogs/ToastProvider';
import { Chip } from '../fields/Chip';
import { followBrowserScale, TextScaleProvider } from '../theme/textScale';
import { type AccentName, applyTheme, colors, layout, spacing, ThemeContext, themed } from '../theme/theme';
import { type GalleryView, galleryQuery, readGalleryView } from './galleryView';
import { LongWordsContext } from './Sample';
import { sections } from './sections';

const ACCENTS: AccentName[] = ['mint', 'blue', 'neon', 'terracotta'];

/** Applied before anything is drawn, as the app's own theme is. */
const applyLook = (view: GalleryView) => {
  const { accent, scheme, largeText } = view;
  document.documentElement.style.fontSize = largeText ? '150%' : '';
  followBrowserScale();
  const version = applyTheme(scheme, accent);
  const setMode = () => {};
  return {
    view,
    theme: { accentColor: accent, colors: { ...colors }, mode: scheme, scheme, version, setMode },
  };
};

/** Every building block in every state, for people to look at and for browser tests to photograph. */
export function Gallery() {
  const [{ view, theme }, setLook] = useState(() => applyLook(readGalleryView(location.search)));
  const query = galleryQuery(view);
  useEffect(() => history.replaceState(null, '', query), [query]);

  return (
    <SafeAreaProvider>
      <ThemeContext value={theme}>
        <TextScaleProvider>
          <LongWordsContext value={view.longWords}>
            <ToastProvider>
              <GalleryPage view={view} onChange={(next) => setLook(applyLook(next))} />
              <DialogHost />
            </ToastProvider>
          </LongWordsContext>
        </TextScaleProvider>
      </ThemeContext>
    </SafeAreaProvider>
  );
}

type GalleryPageProps = { view: GalleryView; onChange: (next: GalleryView) => void };

function GalleryPage({ view, onChange }: GalleryPageProps) {
  const styles = useStyles();
  const { scheme, accent, largeText, longWords, narrow } = view;
  const name = view.section in sections ? view.section : Object.keys(sections)[0]!;
  const Section = sections[name]!;
  // Made once, as the app's screens are: after a change of theme each block has to redraw by itself.
  const section = useMemo(() => <Section />, [Section]);
  const choose = (label: string, selected: boolean, changes: Partial<GalleryView>) => (
    <Chip key={label} label={label} selected={selected} onPress={() => onChange({ ...view, ...changes })} />
  );
  return (
    <View style={styles.page}>
      <View style={styles.bars}>
        <ScrollView horizontal role="toolbar" contentContainerStyle={styles.bar}>
          {choose('Dark', scheme === 'dark', { scheme: scheme === 'dark' ? 'light' : 'dark' })}
          {choose('Larger text', largeText, { largeText: !largeText })}
          {choose('Long words', longWords, { longWords: !longWords })}
          {choose('Narrow', narrow, { narrow: !narrow })}
          {ACCENTS.map((each) => choose(each, accent === each, { accent: each }))}
        </ScrollView>
        <ScrollView horizontal role="navigation" contentContainerStyle={styles.bar}>
          {Object.keys(sections).map((each) => choose(each, name === each, { section: each }))}
        </ScrollView>
      </View>
      {/* Text sizes are read while drawing, so those need a new drawing. */}
      <ScrollView
        key={`${name} ${largeText}`}
        role="main"
        contentContainerStyle={[styles.section, narrow && styles.narrow]}
      >
        {section}
      </ScrollView>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.background },
    bars: { borderBottomWidth: 1, borderBottomColor: colors.border },
    bar: { gap: spacing.sm, paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
    section: {
      width: '100%',
      maxWidth: layout.maxContentWidth,
      alignSelf: 'center',
      gap: spacing.lg,
      padding: layout.screenPadding,
    },
    narrow: { maxWidth: 320 },
  }),
);
