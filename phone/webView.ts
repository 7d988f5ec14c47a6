import { createRequire } from 'node:module';
import type { DOMWindow } from 'jsdom';
import { isIPhone } from './bundle';
import type { Clock } from './clock';
import type { Ask, Header } from './network';
import type { Surface, ViewNode } from './surface';

type Step = { url: string; method?: string; body?: string; headers?: Header[]; html?: string };
/** What the app asks for. */
export type Source = {
  uri?: string;
  method?: string;
  body?: string;
  headers?: { name: string; value: string }[];
  html?: string;
  baseUrl?: string;
};
/** Calls what the app offers its native side. */
export type Call = (module: string, method: string, ...given: unknown[]) => void;
type Phone = {
  clock: Clock;
  surface: Surface;
  ask: Ask;
  call: Call;
};

const BLANK = 'about:blank';
const load = createRequire(import.meta.url);
const leavers = new WeakMap<Document, (step: Step) => void>();

let jsdom: typeof import('jsdom') | undefined;
/** jsdom follows no link. What does so in its place has to be there before the rest of it is loaded. */
function loadDom(): typeof import('jsdom') {
  const navigation = load('jsdom/lib/jsdom/living/window/navigation.js');
  const { navigate } = navigation;
  navigation.navigate = (window: DOMWindow, to: object, flags: object) => {
    const url: string = load('whatwg-url').serializeURL(to);
    const isHere = url.startsWith('javascript:') || url.split('#')[0] === window.location.href.split('#')[0];
    if (isHere) navigate(window, to, flags);
    else leavers.get(window.document)?.({ url });
  };
  return load('jsdom');
}

/** What a form sends. */
function stepOf(form: HTMLFormElement, window: DOMWindow): Step {
  const fields = new URLSearchParams();
  new window.FormData(form).forEach((value, name) => {
    fields.append(name, String(value));
  });
  if (form.method === 'post')
    return { url: form.action, method: 'POST', body: String(fields), headers: [['content-type', form.enctype]] };
  return { url: `${form.action.split('?')[0]}?${fields}` };
}

/** What is written in an element itself, with all that stands within these words. */
function wordsIn(element: Element) {
  if (element.matches('script, style, [hidden]')) return '';
  if (element.matches('input[type=submit], input[type=button]')) return element.getAttribute('value') ?? '';
  const isWritten = [...element.childNodes].some((part) => part.nodeType === 3 && part.nodeValue?.trim());
  return isWritten ? (element.textContent ?? '').replace(/\s+/g, ' ').trim() : '';
}

/** A web view: a real page, whose scripts run, with the back end as all of the web. */
class WebPage {
  #source?: Source;
  #steps: Step[] = [];
  #at = -1;
  #window?: DOMWindow;
  /** Whether the app has said no when the page wanted to go on. */
  isRefused = false;

  constructor(
    private readonly view: ViewNode,
    private readonly phone: Phone,
  ) {
    view.place.parts = () => this.#parts();
  }

  /** The app has drawn it, perhaps with another page to show. */
  follow(source?: Source) {
    if (source === this.#source) return;
    this.#source = source;
    const { uri, html, baseUrl, headers = [], ...request } = source ?? {};
    // An iPhone asks the app about the first page, too.
    const open = isIPhone ? this.#leave : this.open;
    if (html !== undefined) open({ url: baseUrl || BLANK, html });
    else if (uri && uri !== this.#steps[this.#at]?.url)
      open({ url: uri, headers: headers.map(({ name, value }) => [name, value]), ...request });
  }

  move(by: number) {
    const step = this.#steps[this.#at + by];
    if (step) this.open(step, this.#at + by);
  }

  run(script: unknown) {
    if (script) this.#window?.eval(`(function() {\n${script};\n})();`);
  }

  open = async (step: Step, at = this.#at + 1) => {
    const { url, method = 'GET', headers = [], body, html } = step;
    try {
      const reply = html === undefined && url !== BLANK && (await this.phone.ask(url, method, headers, () => body));
      const { status = 200, content } = reply || {};
      const to = reply && status >= 300 && status < 400 && new Headers(reply.headers).get('location');
      if (to) return this.#leave({ url: new URL(to, url).href });
      if (this.#steps[at] !== step) this.#steps.splice(at, Number.POSITIVE_INFINITY, step);
      this.#at = at;
      this.#show(url, html ?? new TextDecoder().decode(content));
      this.#emit('topLoadingStart', { loading: true });
      this.#emit('topLoadingProgress', { progress: 1 });
      if (status >= 400) this.#emit('topHttpError', { statusCode: status, description: '' });
      this.#later(() => this.run(this.#props.injectedJavaScript));
      this.#emit('topLoadingFinish');
    } catch (error) {
      // It can be loaded again. An iPhone stays on the page before it, if there is one.
      if (!isIPhone || this.#at < 0) {
        this.#steps.splice(at, Number.POSITIVE_INFINITY, step);
        this.#at = at;
      }
      if (!isIPhone) this.#emit('topLoadingFinish', { url });
      this.#emit('topLoadingError', { url, code: -2, description: String(error) });
    }
  };

  #show(url: string, html: string) {
    jsdom ??= loadDom();
    const { clock } = this.phone;
    const beforeParse = (window: DOMWindow) => {
      this.#window = window;
      leavers.set(window.document, this.#leave);
      Object.assign(window, {
        setTimeout: (task: () => void, delay: number) => clock.after(delay, task),
        clearTimeout: clock.cancel,
        ReactNativeWebView: this.#props.messagingEnabled && {
          postMessage: (data: unknown) => this.#later(() => this.#call('onMessage', { data: String(data) })),
        },
      });
      window.addEventListener('submit', (event) => {
        if (!event.defaultPrevented) this.#leave(stepOf(event.target as HTMLFormElement, window));
      });
      this.run(this.#props.injectedJavaScriptBeforeContentLoaded);
    };
    const virtualConsole = new jsdom.VirtualConsole();
    new jsdom.JSDOM(html, { url, runScripts: 'dangerously', virtualConsole, beforeParse });
  }

  /** The page wants to go on, which the app may forbid. */
  #leave = (step: Step) =>
    this.#later(() => {
      this.isRefused = false;
      this.#call('onShouldStartLoadWithRequest', { url: step.url, lockIdentifier: this.view.tag });
      if (!this.isRefused) this.open(step);
    });

  #parts() {
    const elements = [...(this.#window?.document.querySelectorAll<HTMLElement>('body, body *') ?? [])];
    return elements.flatMap((element) => {
      const text = wordsIn(element);
      return text ? { text, press: () => this.#click(element) } : [];
    });
  }

  /** jsdom follows a link in a task of its own, in real time: until then the phone's time stands still. */
  async #click(element: HTMLElement) {
    const { clock } = this.phone;
    element.click();
    clock.requests += 1;
    await new Promise((done) => setTimeout(done));
    clock.requests -= 1;
  }

  get #props() {
    return this.view.place.view!.props;
  }

  #state() {
    const last = this.#steps.length - 1;
    const title = this.#window?.document.title ?? '';
    return {
      url: this.#steps[this.#at]?.url,
      title,
      loading: false,
      canGoBack: this.#at > 0,
      canGoForward: this.#at < last,
    };
  }

  #later = (act: () => void) => void this.phone.clock.after(1, act);

  #emit(event: string, more?: object) {
    this.#later(() => this.phone.surface.emit(this.view, event, { ...this.#state(), ...more }));
  }

  #call(method: string, more: object) {
    if (isIPhone) return this.phone.surface.emit(this.view, method.replace('on', 'top'), { ...this.#state(), ...more });
    const { messagingModuleName } = this.#props;
    const nativeEvent = { ...this.#state(), ...more };
    this.phone.call('RNCWebViewMessagingModule', method, { messagingModuleName, nativeEvent });
  }
}

export function makeWebViews(phone: Phone) {
  const pages = new Map<number, WebPage>();
  const pageOf = (view: ViewNode) => {
    const page = pages.get(view.tag) ?? new WebPage(view, phone);
    pages.set(view.tag, page);
    return page;
  };
  phone.surface.natives.RNCWebView = (view) => pageOf(view).follow(view.props.newSource);
  Object.assign(phone.surface.commands, {
    goBack: (view: ViewNode) => pageOf(view).move(-1),
    goForward: (view: ViewNode) => pageOf(view).move(1),
    reload: (view: ViewNode) => pageOf(view).move(0),
    loadUrl: (view: ViewNode, url: string) => void pageOf(view).open({ url }),
    injectJavaScript: (view: ViewNode, script: string) => pageOf(view).run(script),
    postMessage: (view: ViewNode, data: string) =>
      pageOf(view).run(`window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(data)} }))`),
  });
  return {
    isFileUploadSupported: async () => true,
    shouldStartLoadWithLockIdentifier(mayStart: boolean, tag: number) {
      pages.get(tag)!.isRefused = !mayStart;
    },
  };
}
