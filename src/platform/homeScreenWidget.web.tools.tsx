import {
  type CSSProperties,
  createContext,
  type ReactElement,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import type {
  HomeScreenWidget,
  WidgetBox as NativeWidgetBox,
  WidgetText as NativeWidgetText,
  WidgetEvent,
} from './homeScreenWidget';

type Placed = Pick<WidgetEvent, 'widgetName' | 'height' | 'draw'>;

let handle: ((event: WidgetEvent) => Promise<void>) | undefined;
const placed = new Set<Placed>();

export const homeScreenWidget: HomeScreenWidget = {
  exists: true,
  onEvent: (handler) => {
    handle = handler;
  },
  async redraw(widgetName, drawingAt) {
    for (const each of placed) if (each.widgetName === widgetName) each.draw(drawingAt(each.height));
  },
};

const Touch = createContext<(clickAction: string) => void>(() => {});

const length = (size: number | string | undefined) => (size === 'match_parent' ? '100%' : size);

/** As the home screen lays it out, which knows fewer properties than a browser. */
export const WidgetBox: typeof NativeWidgetBox = ({
  style = {},
  clickAction,
  accessibilityLabel,
  children,
}) => {
  const touch = useContext(Touch);
  const { flexGap, paddingHorizontal, paddingVertical, width, height, ...own } = style;
  const box = {
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'flex-start',
    minWidth: 0,
    flexShrink: 0,
    gap: flexGap,
    paddingInline: paddingHorizontal,
    paddingBlock: paddingVertical,
    width: length(width),
    height: length(height),
    ...own,
  } as CSSProperties;
  if (!clickAction) return <div style={box}>{children}</div>;
  return (
    // biome-ignore lint/a11y/useSemanticElements: a home screen's touch areas lie within one another
    <div
      role="button"
      tabIndex={0}
      aria-label={accessibilityLabel}
      style={{ ...box, cursor: 'pointer' }}
      onClick={(event) => {
        event.stopPropagation();
        touch(clickAction);
      }}
      onKeyDown={(event) => {
        if (event.key === 'Enter' && event.target === event.currentTarget) touch(clickAction);
      }}
    >
      {children}
    </div>
  );
};

export const WidgetText: typeof NativeWidgetText = ({ text, style = {}, maxLines }) => {
  const { width, height, ...own } = style;
  const oneLine = { overflow: 'hidden', whiteSpace: 'nowrap', textOverflow: 'ellipsis', maxWidth: '100%' };
  const look = {
    fontFamily: 'Roboto, sans-serif',
    lineHeight: 1.17,
    width: length(width),
    ...own,
    ...(maxLines === 1 && oneLine),
  } as CSSProperties;
  return <div style={look}>{text}</div>;
};

type PlacedWidgetProps = { widgetName: string; width: number; height: number; onOpenApp: () => void };

/** A widget on a home screen that a page plays, with the events that the system would send. */
export function PlacedWidget({ widgetName, width, height, onOpenApp }: PlacedWidgetProps) {
  const [drawing, setDrawing] = useState<ReactElement | null>(null);
  const isNew = useRef(true);
  const send = (action: WidgetEvent['action'], clickAction?: string) =>
    void handle?.({ widgetName, height, action, clickAction, draw: setDrawing });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the system tells of a new size, and of nothing else
  useEffect(() => {
    const self = { widgetName, height, draw: setDrawing };
    placed.add(self);
    send(isNew.current ? 'WIDGET_ADDED' : 'WIDGET_RESIZED');
    isNew.current = false;
    return () => {
      placed.delete(self);
    };
  }, [widgetName, height]);

  return (
    <Touch value={(action) => (action === 'OPEN_APP' ? onOpenApp() : send('WIDGET_CLICK', action))}>
      <div style={{ width, height, overflow: 'hidden' }}>{drawing}</div>
      <input type="button" value="Update" onClick={() => send('WIDGET_UPDATE')} />
    </Touch>
  );
}
