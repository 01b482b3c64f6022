import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebPageProps = {
  /** A whole document, whose scripts send texts with `ReactNativeWebView.postMessage`. A new one begins the page anew. */
  html: string;
  title: string;
  onMessage: (text: string) => void;
  /** Asked before the page goes to another address; a browser asks nobody. */
  mayOpen: (url: string) => boolean;
};

/** A page that isn't ours. It fills what it is placed in. */
export type WebPageComponent = (props: WebPageProps) => ReactNode;

export const WebPage: WebPageComponent = ({ html, title, onMessage, mayOpen }) => (
  <WebView
    source={{ html }}
    // All addresses come to `mayOpen`; others would be handed to the phone without a question.
    originWhitelist={['*']}
    accessibilityLabel={title}
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
    // What is drawn behind the page shows until the page has colours of its own.
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
