import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useScreenFrame } from '../../../../ui/screen/screenFrame';
import { spacing } from '../../../../ui/theme/theme';

type LogPageProps = {
  children: ReactNode;
  /** Always at the same place, and above the keyboard: the other hand holds the tape. */
  foot: ReactNode;
  /** What may leave the page at the top when the keyboard comes. */
  dispensable?: number;
  /** Tells how high the page is without its foot. */
  onRoom?: (height: number) => void;
};

export function LogPage({ children, foot, dispensable, onRoom }: LogPageProps) {
  const screenFrame = useScreenFrame();
  const page = useRef<ScrollView>(null);
  return (
    <>
      <ScrollView
        ref={page}
        onLayout={onRoom && (({ nativeEvent }) => onRoom(nativeEvent.layout.height))}
        onContentSizeChange={
          dispensable === undefined
            ? undefined
            : () => page.current?.scrollTo({ y: dispensable, animated: false })
        }
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={screenFrame.room}
        contentContainerStyle={styles.body}
      >
        {children}
      </ScrollView>
      <View style={styles.foot}>{foot}</View>
    </>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: spacing.md },
  foot: { gap: 12, paddingTop: spacing.sm, paddingBottom: spacing.md },
});
