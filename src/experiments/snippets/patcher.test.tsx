import { render, screen } from '@testing-library/react-native';
import React, {
  Children,
  cloneElement,
  Component,
  memo,
  type ReactElement,
  type ReactNode,
  useContext,
  useEffect,
} from 'react';
import { Text } from 'react-native';
import { elementHook } from '@/jsx/hook';
import { ScreenVersion, variations } from '@/navigation/routeVariations';
import { Text as KitText } from '@/ui';
import { ForklinePatcher, processComponents } from './patcher';
import { componentToolsFor, type Modifier, proxyEmitter } from './registry';

function Header({ title }: { title: string }) {
  return <Text>{title}</Text>;
}

const framed = (mark: string): Modifier =>
  function Frame({ children }) {
    return (
      <>
        <Text>{`${mark}(`}</Text>
        {children}
        <Text>)</Text>
      </>
    );
  };

const shown = (element: ReactNode) => {
  const { unmount } = render(<>{element}</>);
  const text = screen
    .queryAllByText(/.*/)
    .map((node) => Children.toArray(node.props.children).join(''))
    .join('');
  unmount();
  return text;
};

const sale = componentToolsFor('Sale:0');

beforeAll(ForklinePatcher);
afterEach(() => {
  proxyEmitter.removeAllListeners();
  jest.restoreAllMocks();
});

test('modifiers reach elements of either way to make them, and are gone when they are taken back', () => {
  // So far, nothing stands in the way of the elements.
  expect(elementHook.current).toBeUndefined();
  const first = framed('a');
  sale.modifyComponent('Header', first);
  sale.modifyComponent('Header', framed('never, since the first one stays'));
  componentToolsFor('Sale:1').modifyComponent('Header', framed('b'));

  expect(shown(<Header title="x" />)).toBe('b(a(x))');
  expect(shown(React.createElement(Header, { title: 'x' }))).toBe('b(a(x))');
  const Kept = memo(Header);
  expect(shown(<Kept title="x" />)).toBe('b(a(x))');

  sale.unmodifyComponent('Header', first);
  expect(shown(<Header title="x" />)).toBe('b(x)');
  proxyEmitter.removeAllListeners();
  expect(shown(<Header title="x" />)).toBe('x');
  expect(proxyEmitter.getListeners('Header')).toBeUndefined();
  proxyEmitter.addListener(Kept, framed('c'));
  expect(shown(<Kept title="x" />)).toBe('c(x)');
});

test('properties can be changed by every modifier, and by the component around the element, which reads them', () => {
  const Line = ({ children }: { children: string }) => <Text>{children}</Text>;
  const longer = (line: ReactElement<{ children: string }>, end: string) =>
    cloneElement(line, {}, line.props.children + end);
  const ending =
    (end: string): Modifier =>
    ({ children }) =>
      longer(children as ReactElement<{ children: string }>, end);
  componentToolsFor('Title:0').modifyComponent('Line', ending('d'));
  componentToolsFor('Title:1').modifyComponent('Line', ending('c'));
  expect(shown(longer(<Line>a</Line>, 'b'))).toBe('abcd');
});

test('a text is changed once, though the one of the phone in it has the same name', () => {
  const changed: unknown[] = [];
  proxyEmitter.addListener('Text', ({ children }) => {
    changed.push(children.type);
    return children;
  });
  render(<KitText>x</KitText>);
  // The name of the view below both of them is that of Jest.
  expect(changed.filter((type) => type !== 'Text')).toEqual([KitText]);
});

test('a screen that is covered by another route keeps its modifiers, and what is in it', () => {
  const begins = jest.fn();
  function List() {
    useEffect(() => begins(), []);
    return <Text>list</Text>;
  }
  const banner = framed('a');
  const enter = (...modifiers: Modifier[]) => {
    proxyEmitter.removeAllListeners();
    modifiers.forEach((modifier) => proxyEmitter.addListener('List', modifier));
    variations.version += 1;
    return variations.version;
  };
  const screenUnder = (version: number) => (
    <ScreenVersion value={version}>
      <List />
    </ScreenVersion>
  );
  const version = enter(banner);
  const { rerender } = render(screenUnder(version));
  enter();
  rerender(screenUnder(version));
  screen.getByText('a(');
  rerender(screenUnder(enter(banner)));
  screen.getByText('a(');
  expect(begins).toHaveBeenCalledTimes(1);
});

test('contexts surround the modified element, the last one outermost and with the key', () => {
  const complaints = jest.spyOn(console, 'error');
  const { createContextFrom, modifyComponent } = componentToolsFor('Price:0');
  const title = createContextFrom('Row', (props) => (props as { title: string }).title, 'none');
  createContextFrom('Row', () => {
    throw new Error('no value');
  });
  const second = createContextFrom('Row', () => 2);
  modifyComponent('Row', ({ children }) => (
    <>
      <Text>{`${useContext(title)} ${useContext(second)}: `}</Text>
      {children}
    </>
  ));
  function Row(props: { title: string }) {
    return <Header {...props} />;
  }
  const rows = ['a', 'b'].map((name) => <Row key={name} title={name} />);

  expect(rows.map(({ type, key }) => [type, key])).toEqual([
    [second.Provider, 'a'],
    [second.Provider, 'b'],
  ]);
  expect(shown(rows)).toBe('a 2: ab 2: b');
  expect(complaints).not.toHaveBeenCalled();
});

test('a modifier that fails is left out, and a fault of the element itself is passed on', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  sale.modifyComponent('Header', framed('a'));
  componentToolsFor('Broken:0').modifyComponent('Header', () => {
    throw new Error('modifier');
  });
  expect(shown(<Header title="x" />)).toBe('a(x)');

  class Caught extends Component<{ children: ReactNode }> {
    override state = { message: undefined };
    static getDerivedStateFromError = ({ message }: Error) => ({ message });
    override render = () => (this.state.message ? <Text>{this.state.message}</Text> : this.props.children);
  }
  const Faulty = Object.assign(
    () => {
      throw new Error('element');
    },
    { displayName: 'Header' },
  );
  expect(
    shown(
      <Caught>
        <Faulty />
      </Caught>,
    ),
  ).toBe('element');
});

test.each([
  [7, () => 1, 'createContextFrom() expects its first argument to be a string, but it got the following type: number.'],
  ['A', 1, 'S:0: createContextFrom() expects its second argument to be a function, but it got the following type:'],
])('a context of %p and %p is refused', (name, map, message) => {
  const { createContextFrom } = componentToolsFor('S:0');
  expect(() => createContextFrom(name as string, map as () => unknown)).toThrow(message);
});

test('snippets get the components of the phone, without those that are gone', () => {
  const components = processComponents();
  expect(components.View).toBeDefined();
  expect(components).not.toHaveProperty('PushNotificationIOS');
});
