/** Signs in with the WeChat app. The answer comes as "myWeChatLogin". */
export interface MyWXLogin {
  registerApp(appId: string): void;
  login(scope: string, state: string): void;
}

/** iOS knows by its payment module whether WeChat is there: it rejects when not. */
export interface Pay {
  isWXInstall?(text: string): Promise<unknown>;
}

declare module "./registry" {
  interface NativeModules {
    MyWXLogin: MyWXLogin;
    Pay: Pay;
  }
}
declare module "../events" {
  interface EventPayloads {
    /** `errCode` "0": allowed, and `code` proves it to WeChat's service. */
    myWeChatLogin: { code?: string; errCode?: string | number };
  }
}
