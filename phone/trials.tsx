import BottomSheet, { BottomSheetView } from '@gorhom/bottom-sheet';
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useEvent } from 'expo';
import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentRef, type ComponentType, useRef, useState } from 'react';
import { Button, Text, View } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { captureRef } from 'react-native-view-shot';
import WebView from 'react-native-webview';
import { Picture } from '@/components/images/Picture';
import { GestureRoot } from '@/GestureRoot';
import { splash } from '@/platform/splash';
import { Zoomable } from '../App/components/images/Zoomable';

// `App.tsx`, which is in the same bundle, keeps the native splash screen visible.
splash.hide();

function List() {
  const [first, setFirst] = useState(0);
  const [end, setEnd] = useState(200);
  return (
    <>
      <Button title="EARLIER" onPress={() => setFirst(first - 10)} />
      <Button title="FEWER" onPress={() => setEnd(end / 2)} />
      <FlashList
        data={Array.from({ length: end - first }, (_, index) => first + index)}
        keyExtractor={String}
        renderItem={({ item }) => <Text style={{ height: item % 2 ? 60 : 100 }}>{`Row ${item}`}</Text>}
      />
    </>
  );
}

function Web() {
  const [messages, setMessages] = useState<string[]>([]);
  return (
    <>
      {messages.map((text) => (
        <Text key={text}>{text}</Text>
      ))}
      <WebView
        source={{ uri: 'http://phone.test/first' }}
        injectedJavaScript="ReactNativeWebView.postMessage(document.title + ' ' + location)"
        onMessage={({ nativeEvent }) => setMessages([...messages, nativeEvent.data])}
        onShouldStartLoadWithRequest={({ url }) => !url.endsWith('forbidden')}
      />
    </>
  );
}

const DOHA = { latitude: 25.28, longitude: 51.53, latitudeDelta: 0.1, longitudeDelta: 0.1 };

function Places() {
  const map = useRef<MapView>(null);
  const [message, setMessage] = useState('');
  return (
    <>
      <Text>{message}</Text>
      <Button title="NORTH" onPress={() => map.current?.animateToRegion({ ...DOHA, latitude: 25.7 })} />
      <MapView
        ref={map}
        initialRegion={DOHA}
        style={{ flex: 1 }}
        onRegionChangeComplete={({ latitude }, { isGesture }) => setMessage(`${latitude.toFixed(2)} ${isGesture}`)}
      >
        <Marker coordinate={DOHA} title="Souq" onPress={() => setMessage('A place to buy')} />
      </MapView>
    </>
  );
}

function Sheet() {
  const [height, setHeight] = useState(-1);
  return (
    <GestureRoot style={{ flex: 1 }}>
      <Text>{`Stop ${height}`}</Text>
      <BottomSheet snapPoints={['25%', '60%']} enablePanDownToClose enableDynamicSizing={false} onChange={setHeight}>
        <BottomSheetView>
          <Text>In the sheet</Text>
        </BottomSheetView>
      </BottomSheet>
    </GestureRoot>
  );
}

function Pictures() {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [message, setMessage] = useState('');
  async function turn() {
    const turned = await ImageManipulator.manipulate('file:///data/cache/sofa.jpg').rotate(90).renderAsync();
    const { uri, width } = await turned.saveAsync();
    setMessage(`${uri} ${width}`);
  }
  return (
    <>
      <Text>{message}</Text>
      <Button title="TURN" onPress={turn} />
      <Button title="SHOOT" onPress={async () => setMessage(await captureRef(view))} />
      <View ref={view} collapsable={false}>
        <Text>Smile</Text>
      </View>
      <Picture source={{ uri: 'http://phone.test/gone.jpg' }} onError={() => setMessage('Gone')} />
    </>
  );
}

const Tab = createMaterialTopTabNavigator();
const Left = () => <Text>Left page</Text>;
const Right = () => <Text>Right page</Text>;

const Tabs = () => (
  <NavigationContainer>
    <Tab.Navigator>
      <Tab.Screen name="Left" component={Left} />
      <Tab.Screen name="Right" component={Right} />
    </Tab.Navigator>
  </NavigationContainer>
);

function Film() {
  const player = useVideoPlayer('http://phone.test/tour.mp4');
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  const [zoomed, setZoomed] = useState(false);
  return (
    <GestureRoot style={{ flex: 1 }}>
      <Button title={isPlaying ? 'STOP' : 'PLAY'} onPress={() => (isPlaying ? player.pause() : player.play())} />
      <Zoomable onZoom={setZoomed}>
        <VideoView player={player} />
        <Text>{zoomed ? 'Near' : 'Far'}</Text>
      </Zoomable>
    </GestureRoot>
  );
}

/** Uploads a file without a form around it. */
export const sendFile = (uri: string, url: string) =>
  new File(uri).upload(url, { httpMethod: 'PUT', headers: { 'content-type': 'video/mp4' } });

const trials: Record<string, ComponentType> = { Film, List, Pictures, Places, Sheet, Tabs, Web };

/** A page that tries out one of the app's packages: `startPhone({ page: 'List' })` opens it instead of the app. */
export default function Trial({ page }: { page: string }) {
  const Page = trials[page];
  return Page && <Page />;
}
