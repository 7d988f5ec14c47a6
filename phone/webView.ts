import { createRequire } from 'node:module';
import type { DOMWindow } from 'jsdom';
import { isIPhone } from './bundle';
import type { VirtualClock } from './clock';
import type { Header, SendToBackend } from './network';
import type { Surface, ViewNode } from './surface';

type PageRequest = { url: string; method?: string; body?: string; headers?: Header[]; html?: string };
export type WebViewSource = {
  uri?: string;
  method?: string;
  body?: string;
  headers?: { name: string; value: string }[];
  html?: string;
  baseUrl?: string;
};
/** Calls a method of a JavaScript module that the app has registered for native code. */
export type CallAppModule = (module: string, method: string, ...args: unknown[]) => void;
type WebViewContext = {
  clock: VirtualClock;
  surface: Surface;
  sendToBackend: SendToBackend;
  call: CallAppModule;
};

const BLANK = 'about:blank';
const requireModule = createRequire(import.meta.url);
/** What happens when a page opens another one, by the document of the page. */
const navigationHandlers = new WeakMap<Document, (pageRequest: PageRequest) => void>();

let jsdom: typeof import('jsdom') | undefined;
/**
 * Loads jsdom with a replacement for its navigation, as jsdom can't open links. The replacement has to be set before
 * jsdom's other files load.
 */
function loadJsdom(): typeof import('jsdom') {
  const navigation = requireModule('jsdom/lib/jsdom/living/window/navigation.js');
  const { navigate } = navigation;
  navigation.navigate = (window: DOMWindow, target: object, flags: object) => {
    const url: string = requireModule('whatwg-url').serializeURL(target);
    const staysOnPage = url.startsWith('javascript:') || url.split('#')[0] === window.location.href.split('#')[0];
    if (staysOnPage) navigate(window, target, flags);
    else navigationHandlers.get(window.document)?.({ url });
  };
  return requireModule('jsdom');
}

/** Returns the request that a browser sends for a form. */
function toPageRequest(form: HTMLFormElement, window: DOMWindow): PageRequest {
  const fields = new URLSearchParams();
  new window.FormData(form).forEach((value, name) => {
    fields.append(name, String(value));
  });
  if (form.method === 'post')
    return { url: form.action, method: 'POST', body: String(fields), headers: [['content-type', form.enctype]] };
  return { url: `${form.action.split('?')[0]}?${fields}` };
}

/** Returns the complete text of an element, or '' if only its child elements contain text. */
function getOwnText(element: Element) {
  if (element.matches('script, style, [hidden]')) return '';
  if (element.matches('input[type=submit], input[type=button]')) return element.getAttribute('value') ?? '';
  const hasOwnText = [...element.childNodes].some((part) => part.nodeType === 3 && part.nodeValue?.trim());
  return hasOwnText ? (element.textContent ?? '').replace(/\s+/g, ' ').trim() : '';
}

/** The page of a web view. jsdom runs its scripts, and all addresses are loaded from the back end. */
class WebPage {
  #source?: WebViewSource;
  #history: PageRequest[] = [];
  #historyIndex = -1;
  #window?: DOMWindow;
  /** Whether the app has blocked the page's last attempt to open another one. */
  isBlocked = false;

  constructor(
    private readonly view: ViewNode,
    private readonly phone: WebViewContext,
  ) {
    view.place.parts = () => this.#getTexts();
  }

  /** Called after each render of the web view: loads its source if that has changed. */
  updateSource(source?: WebViewSource) {
    if (source === this.#source) return;
    this.#source = source;
    const { uri, html, baseUrl, headers = [], ...request } = source ?? {};
    // On iOS, the app can block the first page, too.
    const open = isIPhone ? this.#requestNavigation : this.open;
    if (html !== undefined) open({ url: baseUrl || BLANK, html });
    else if (uri && uri !== this.#history[this.#historyIndex]?.url)
      open({ url: uri, headers: headers.map(({ name, value }) => [name, value]), ...request });
  }

  /** Goes back (-1) or forward (1), or reloads the page (0). */
  goInHistory(offset: number) {
    const pageRequest = this.#history[this.#historyIndex + offset];
    if (pageRequest) this.open(pageRequest, this.#historyIndex + offset);
  }

  runScript(script: unknown) {
    if (script) this.#window?.eval(`(function() {\n${script};\n})();`);
  }

  /** Loads a page without asking the app, and stores it in the history at this index. */
  open = async (pageRequest: PageRequest, index = this.#historyIndex + 1) => {
    const { url } = pageRequest;
    try {
      const { status, html, redirect } = await this.#load(pageRequest);
      if (redirect) return this.#requestNavigation({ url: new URL(redirect, url).href });
      const isFromHistory = this.#history[index] === pageRequest;
      if (!isFromHistory) this.#replaceHistoryFrom(index, pageRequest);
      this.#historyIndex = index;
      this.#render(url, html);
      this.#emit('topLoadingStart', { loading: true });
      this.#emit('topLoadingProgress', { progress: 1 });
      if (status >= 400) this.#emit('topHttpError', { statusCode: status, description: '' });
      this.#runLater(() => this.runScript(this.#props.injectedJavaScript));
      this.#emit('topLoadingFinish');
    } catch (error) {
      // The failed page gets into the history and can be reloaded. iOS stays on the previous page, if there is one.
      if (!isIPhone || this.#historyIndex < 0) {
        this.#replaceHistoryFrom(index, pageRequest);
        this.#historyIndex = index;
      }
      if (!isIPhone) this.#emit('topLoadingFinish', { url });
      this.#emit('topLoadingError', { url, code: -2, description: String(error) });
    }
  };

  /** Returns the page's HTML, or the address that the server redirects to. */
  async #load({ url, method = 'GET', headers = [], body, html }: PageRequest) {
    if (html !== undefined || url === BLANK) return { status: 200, html: html ?? '' };
    const response = await this.phone.sendToBackend(url, method, headers, () => body);
    const { status, content } = response;
    const isRedirect = status >= 300 && status < 400;
    const redirect = isRedirect ? new Headers(response.headers).get('location') : null;
    return { status, html: new TextDecoder().decode(content), redirect };
  }

  #replaceHistoryFrom(index: number, pageRequest: PageRequest) {
    this.#history.splice(index, Number.POSITIVE_INFINITY, pageRequest);
  }

  #render(url: string, html: string) {
    jsdom ??= loadJsdom();
    const { clock } = this.phone;
    const beforeParse = (window: DOMWindow) => {
      this.#window = window;
      navigationHandlers.set(window.document, this.#requestNavigation);
      Object.assign(window, {
        setTimeout: (task: () => void, delay: number) => clock.after(delay, task),
        clearTimeout: clock.cancel,
        ReactNativeWebView: this.#props.messagingEnabled && {
          postMessage: (data: unknown) => this.#runLater(() => this.#callHandler('onMessage', { data: String(data) })),
        },
      });
      window.addEventListener('submit', (event) => {
        if (!event.defaultPrevented) this.#requestNavigation(toPageRequest(event.target as HTMLFormElement, window));
      });
      this.runScript(this.#props.injectedJavaScriptBeforeContentLoaded);
    };
    const virtualConsole = new jsdom.VirtualConsole();
    new jsdom.JSDOM(html, { url, runScripts: 'dangerously', virtualConsole, beforeParse });
  }

  /** Opens a page, unless the app blocks it. */
  #requestNavigation = (pageRequest: PageRequest) =>
    this.#runLater(() => {
      this.isBlocked = false;
      this.#callHandler('onShouldStartLoadWithRequest', { url: pageRequest.url, lockIdentifier: this.view.tag });
      if (!this.isBlocked) this.open(pageRequest);
    });

  /** Returns the page's texts. Each can be pressed, which clicks its element. */
  #getTexts() {
    const elements = [...(this.#window?.document.querySelectorAll<HTMLElement>('body, body *') ?? [])];
    return elements.flatMap((element) => {
      const text = getOwnText(element);
      return text ? { text, press: () => this.#click(element) } : [];
    });
  }

  /** jsdom opens links after a real-time delay, during which the phone's clock has to stand still. */
  async #click(element: HTMLElement) {
    const { clock } = this.phone;
    element.click();
    clock.requests += 1;
    await new Promise((resolve) => setTimeout(resolve));
    clock.requests -= 1;
  }

  /** The current props: `view` is the clone from the first render. */
  get #props() {
    return this.view.place.view!.props;
  }

  #getNavigationState() {
    const lastIndex = this.#history.length - 1;
    const title = this.#window?.document.title ?? '';
    return {
      url: this.#history[this.#historyIndex]?.url,
      title,
      loading: false,
      canGoBack: this.#historyIndex > 0,
      canGoForward: this.#historyIndex < lastIndex,
    };
  }

  #runLater = (callback: () => void) => void this.phone.clock.after(1, callback);

  #emit(event: string, extraData?: object) {
    this.#runLater(() => this.phone.surface.emit(this.view, event, { ...this.#getNavigationState(), ...extraData }));
  }

  /** Calls a prop of the web view, such as `onMessage`: on an iPhone by an event, on Android by a JavaScript module. */
  #callHandler(propName: string, extraData: object) {
    const nativeEvent = { ...this.#getNavigationState(), ...extraData };
    if (isIPhone) {
      this.phone.surface.emit(this.view, propName.replace('on', 'top'), nativeEvent);
      return;
    }
    const { messagingModuleName } = this.#props;
    this.phone.call('RNCWebViewMessagingModule', propName, { messagingModuleName, nativeEvent });
  }
}

/** Native side of react-native-webview. */
export function createWebViewModule(phone: WebViewContext) {
  const pages = new Map<number, WebPage>();
  const pageOf = (view: ViewNode) => {
    const page = pages.get(view.tag) ?? new WebPage(view, phone);
    pages.set(view.tag, page);
    return page;
  };
  phone.surface.natives.RNCWebView = (view) => pageOf(view).updateSource(view.props.newSource);
  Object.assign(phone.surface.commands, {
    goBack: (view: ViewNode) => pageOf(view).goInHistory(-1),
    goForward: (view: ViewNode) => pageOf(view).goInHistory(1),
    reload: (view: ViewNode) => pageOf(view).goInHistory(0),
    loadUrl: (view: ViewNode, url: string) => void pageOf(view).open({ url }),
    injectJavaScript: (view: ViewNode, script: string) => pageOf(view).runScript(script),
    postMessage: (view: ViewNode, data: string) =>
      pageOf(view).runScript(`window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(data)} }))`),
  });
  return {
    isFileUploadSupported: async () => true,
    /** The app's answer to `onShouldStartLoadWithRequest`. */
    shouldStartLoadWithLockIdentifier(mayStart: boolean, tag: number) {
      pages.get(tag)!.isBlocked = !mayStart;
    },
  };
}
