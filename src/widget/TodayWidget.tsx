import { BRAND_NAME } from '../lib/brand';
import { WidgetBox, WidgetText } from '../platform/homeScreenWidget';
import type { TodayWidgetView } from './todayWidgetView';

export const TODAY_WIDGET_NAME = 'TodayWidget';
export const LOG_WATER_ACTION = 'LOG_WATER';

type Spacing = {
  margin: number;
  gap: number;
  belowHeader: number;
  inRow: number;
  inButton: number;
};

/** From there on, labels have room above their values. */
const REGULAR_HEIGHT = 170;

const SPACINGS: [from: number, Spacing][] = [
  [212, { margin: 16, gap: 6, belowHeader: 4, inRow: 6, inButton: 5 }],
  // The last row would be cut off.
  [REGULAR_HEIGHT, { margin: 10, gap: 4, belowHeader: 0, inRow: 2, inButton: 5 }],
  [136, { margin: 10, gap: 4, belowHeader: 0, inRow: 4, inButton: 5 }],
  // So it would here.
  [0, { margin: 6, gap: 2, belowHeader: 0, inRow: 2, inButton: 2 }],
];

/** A home screen has colours of its own: the app's theme doesn't reach it. */
const COLORS = {
  background: '#F7F9FF',
  row: '#E8EEFF',
  accent: '#2563EB',
  text: '#111827',
  muted: '#6B7280',
  onAccent: '#FFFFFF',
} as const;

type TodayWidgetProps = { view: TodayWidgetView; height?: number };

/** Drawn by the phone without React: its parts may use no hooks. */
export function TodayWidget({ view, height }: TodayWidgetProps) {
  const isCompact = height !== undefined && height < REGULAR_HEIGHT;
  const [, spacing] = SPACINGS.find(([from]) => (height ?? Number.POSITIVE_INFINITY) >= from)!;
  const { rows, quickAdd, note } = view;
  return (
    <WidgetBox
      clickAction="OPEN_APP"
      accessibilityLabel={[BRAND_NAME, ...rows.map(({ label, value }) => `${label}: ${value}`), note]
        .filter(Boolean)
        .join('. ')}
      style={{
        width: 'match_parent',
        height: 'match_parent',
        flexDirection: 'column',
        flexGap: spacing.gap,
        padding: spacing.margin,
        borderRadius: 28,
        backgroundColor: COLORS.background,
      }}
    >
      <Header note={note ?? 'Today'} spaceBelow={spacing.belowHeader} />
      {rows.map(({ label, value }) => (
        <Row
          key={label}
          label={label}
          value={value}
          quickAdd={label === 'Water' ? quickAdd : undefined}
          isCompact={isCompact}
          spacing={spacing}
        />
      ))}
    </WidgetBox>
  );
}

function Header({ note, spaceBelow }: { note: string; spaceBelow: number }) {
  return (
    <WidgetBox
      style={{
        width: 'match_parent',
        flexDirection: 'row',
        alignItems: 'center',
        paddingBottom: spaceBelow,
      }}
    >
      <WidgetBox
        style={{
          width: 16,
          height: 16,
          alignItems: 'center',
          justifyContent: 'center',
          marginRight: 6,
          borderRadius: 8,
          backgroundColor: COLORS.accent,
        }}
      >
        <WidgetText
          text={BRAND_NAME.slice(-1).toUpperCase()}
          style={{ fontSize: 10, fontWeight: 'bold', color: COLORS.onAccent }}
        />
      </WidgetBox>
      <WidgetText text={BRAND_NAME} style={{ fontSize: 13, fontWeight: '600', color: COLORS.accent }} />
      <WidgetBox style={{ flex: 1 }} />
      <WidgetText text={note} maxLines={1} truncate="END" style={{ fontSize: 12, color: COLORS.muted }} />
    </WidgetBox>
  );
}

type RowProps = { label: string; value: string; quickAdd?: string; isCompact: boolean; spacing: Spacing };

function Row({ label, value, quickAdd, isCompact, spacing }: RowProps) {
  return (
    <WidgetBox
      style={{
        width: 'match_parent',
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: 12,
        paddingVertical: spacing.inRow,
        borderRadius: 12,
        backgroundColor: COLORS.row,
      }}
    >
      <WidgetBox
        style={{
          flex: 1,
          flexDirection: isCompact ? 'row' : 'column',
          alignItems: isCompact ? 'center' : 'flex-start',
        }}
      >
        <WidgetText
          text={label}
          style={{ fontSize: 11, color: COLORS.muted, ...(isCompact && { width: 58 }) }}
        />
        <WidgetText
          text={value}
          maxLines={1}
          truncate="END"
          style={{ fontSize: isCompact ? 13 : 14, fontWeight: '600', color: COLORS.text }}
        />
      </WidgetBox>
      {quickAdd ? <WaterButton label={quickAdd} space={spacing.inButton} /> : null}
    </WidgetBox>
  );
}

function WaterButton({ label, space }: { label: string; space: number }) {
  return (
    <WidgetBox
      clickAction={LOG_WATER_ACTION}
      accessibilityLabel={`Log water, ${label}`}
      style={{
        marginLeft: 8,
        paddingHorizontal: 12,
        paddingVertical: space,
        borderRadius: 14,
        backgroundColor: COLORS.accent,
      }}
    >
      <WidgetText text={label} style={{ fontSize: 12, fontWeight: '600', color: COLORS.onAccent }} />
    </WidgetBox>
  );
}
