import FairFeed from './FairFeed.vue'
import FollowFeed from './FollowFeed.vue'
import InterviewsFeed from './InterviewsFeed.vue'
import MagazineFeed from './MagazineFeed.vue'
import NewsFeed from './NewsFeed.vue'
import RecommendFeed from './RecommendFeed.vue'

/** In the order by which pages and links number them. */
export const feeds = [FollowFeed, RecommendFeed, NewsFeed, InterviewsFeed, FairFeed, MagazineFeed]
