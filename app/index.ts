import { registerRootComponent } from "expo";
import { Ildiz } from "./Ildiz";

registerRootComponent(Ildiz);
