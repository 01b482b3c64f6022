import { useCallback, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';

/** What only flies past isn't counted. */
const AT_REST_MS = 150;

/** Which rows of a grid in a page can be seen, from 0, with one more at either end. */
export const useRowsInView = (rows: number) => {
  const { height } = useWindowDimensions();
  const [top, setTop] = useState(0);
  const [grid, setGrid] = useState({ y: 0, height: 0, rows });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const rowAt = (y: number) => (grid.height ? Math.floor(((y - grid.y) / grid.height) * grid.rows) : 0);
  return {
    rowsInView: { from: rowAt(top) - 1, to: rowAt(top + height) + 1 },
    noteScroll: useCallback((y: number) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setTop(y), AT_REST_MS);
    }, []),
    /** Of the grid, or the card that it fills. It is measured with the rows that it has then: more may be drawn before the next time. */
    onGridLayout: useCallback(
      ({ nativeEvent }: LayoutChangeEvent) => setGrid({ ...nativeEvent.layout, rows }),
      [rows],
    ),
  };
};
