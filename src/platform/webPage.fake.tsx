import { useEffect } from 'react';
import { View } from 'react-native';
import type { WebPageComponent, WebPageProps } from './webPage';

/** Those on the screen, the latest last: with their properties a test plays the page's part. */
export const shownPages: WebPageProps[] = [];

export const WebPage: WebPageComponent = (props) => {
  useEffect(() => {
    shownPages.push(props);
    return () => {
      shownPages.splice(shownPages.indexOf(props), 1);
    };
  });
  return <View aria-label={props.title} />;
};
