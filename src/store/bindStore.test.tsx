/*
 * Draws a small screen bound with `bindStore` inside a real store, and follows one slice through
 * loading and clearing. The types are checked along with the behaviour.
 */
import type { ParamsOf } from "@globals";
import { Screen } from "@platform/Screen";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { draw } from "@test/draw";
import { signInDemoUser } from "@test/signIn";
import { Provider } from "react-redux";
import { expect, expectTypeOf, test } from "vitest";
import { clear, fetchBuyCar } from "./actions/CartActions";
import { type BoundTo, bindStore } from "./bindStore";
import { createAppStore } from "./createAppStore";

const bind = bindStore(["buycar"], { fetchBuyCar, clear });

class CartCount extends Screen<{ title: string; needBack?: boolean } & BoundTo<typeof bind>> {
  /**
   * An arrow field, so that `this` is still the screen when `onPress` calls it.
   */
  load = async () => {
    await this.props.fetchBuyCar({}, ({ code }) => expect(code).toBe("0000"));
  };

  override render() {
    const { title, buycar, clear } = this.props;
    return (
      <>
        <Text>{`${title}${buycar.data.count ?? 0}件`}</Text>
        <Touch label="加载" onPress={this.load} />
        <Touch label="清空" onPress={clear} />
      </>
    );
  }
}

const scenes = { CartCount: async () => ({ default: bind(CartCount) }) };

test("a bound screen follows its slices, and takes only the scene's parameters from its opener", async () => {
  // `buycar`, `fetchBuyCar` and `clear` come from the binding, so an opener must not be asked for
  // them.
  expectTypeOf<ParamsOf<typeof scenes>["CartCount"]>().toEqualTypeOf<{ title: string; needBack?: boolean }>();

  signInDemoUser();
  const { default: Bound } = await scenes.CartCount();
  const screen = await draw(
    <Provider store={createAppStore({})}>
      <Bound title="已选" />
    </Provider>,
  );
  expect(screen.text()).toBe("已选0件");
  await screen.tap("加载");
  // The count depends on a request's answer, so the text is polled; `clear` is a plain action and
  // shows at once.
  await expect.poll(screen.text).toBe("已选2件");
  await screen.tap("清空");
  expect(screen.text()).toBe("已选0件");
  await screen.close();
});
